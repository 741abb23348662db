/*
 * Runs four older web page screens with one component, which differ only in the kind they are
 * given. The kind brings the default page, the address fields, the replies to the page's words and
 * the card for sharing. The host asks back for the address and passes on what the page says. The
 * page's address and the link for friends are built separately from the same page.
 */
import { demandSignIn } from "@app/services/account/demandSignIn";
import {
  type AppField,
  appFields,
  OLD_CHANNEL,
  pageAddress,
  sharedAddress,
} from "@app/services/web/pageAddress";
import { readScheme, withoutRepeats } from "@app/services/web/readMessage";
import { type SchemePage, schemePages } from "@app/services/web/schemePages";
import { PageHost, type PageHostProps } from "@components/web/PageHost";
import { givenText, shareIcon } from "@globals";
import { Component, createRef } from "react";

interface SchemeWebViewParams {
  sourceUrl?: string;
  barTitle?: string;
  /** Shares the texts of the year-end campaign. */
  pageType?: unknown;
}

/** The older page screens: one page, which asks by single words. */
class SchemeWebView extends Component<SchemeWebViewParams & { kind: SchemePage }> {
  private readonly host = createRef<PageHost>();
  /**
   * Set once as the screen is made, so a later change of sourceUrl has no effect.
   */
  private readonly page = this.props.sourceUrl || this.props.kind.page;

  /**
   * The channel stands after the spread, so it wins over one that appFields may bring.
   */
  private fields = (names: readonly AppField[]) => ({
    ...appFields(this.page, names),
    channelId: OLD_CHANNEL,
  });

  /**
   * A kind can name other fields for a repeated load than for the first; both lists are asked for
   * only when the address is needed.
   */
  private address: PageHostProps["address"] = (again) => {
    const { opening, later } = this.props.kind;
    return pageAddress(this.page, this.fields(again ? later() : opening()));
  };

  private read = withoutRepeats((message) => {
    const { words, others } = this.props.kind;
    const { actionName = "", params } = readScheme(message) ?? {};
    const text = String(actionName);
    // The own-property check keeps a word such as "toString" from finding an inherited function.
    // Words not in the table go to others.
    return Object.hasOwn(words, text) ? words[text] : others(text, params);
  });

  private share = () => {
    // The tap ends here when demandSignIn answers false.
    if (demandSignIn()) this.host.current?.share();
  };

  override render() {
    // A kind without a title gets an empty bar setting, and with it no share handler; barTitle is
    // then ignored.
    const { kind, barTitle, pageType } = this.props;
    // The link goes to friends: the user's token is no part of it.
    const card = kind.card(sharedAddress(this.page, this.fields(["device", "channelId"])), pageType);
    return (
      <PageHost
        ref={this.host}
        address={this.address}
        read={this.read}
        followsUser
        bar={
          kind.title === undefined ? {} : { title: givenText(barTitle) || kind.title, onShare: this.share }
        }
        sharing={{ card, picture: shareIcon }}
        gone={kind.gone}
      />
    );
  }
}

/**
 * The kind stands after the params, so a param of the same name cannot replace it. The screens
 * below are made once, at module level, which keeps each component's identity the same between
 * draws.
 */
const screenOf = (kind: SchemePage) => (params: SchemeWebViewParams) => (
  <SchemeWebView {...params} kind={kind} />
);
export const GiftWebView = screenOf(schemePages.GiftWebView);
export const NormalWebView = screenOf(schemePages.NormalWebView);
export const YearCardWebView = screenOf(schemePages.YearCardWebView);
export const YearCardAppointment = screenOf(schemePages.YearCardAppointment);
