import { pageAddress } from "@app/services/web/pageAddress";
import { TitleBar } from "@components/bars/TitleBar";
import { PageView } from "@components/web/PageView";
import { givenText, settings } from "@globals";

/** What follows a host's colon is its port. */
const SCHEME = /^[a-z][a-z\d+.-]*:(?!\d)/i;

/** A promotion's web page. `PageView` refuses every scheme but http and https. */
export default function PromoInfoDetail({ url }: { url?: string }) {
  const address = givenText(url)?.trim() || settings.company.site;
  const page = pageAddress(SCHEME.test(address) ? address : `http://${address}`, {});
  return <PageView source={{ uri: page }} bar={TitleBar} />;
}
