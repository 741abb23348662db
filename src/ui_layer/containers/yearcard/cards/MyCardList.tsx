/*
 * Shows the user's valid cards, three to a page, and lets one be picked. A face's check button
 * calls pick, which hands the id to the opener, closes the screen and stores the id as the current
 * one. The mark goes by the pick made here, then the stored id, then the id passed in the params.
 */
import { setCurrentYearCardId, storedYearCardId } from "@app/services/user/yearCard";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { YearCardFace } from "@components/yearcard/CardFace";
import { callGiven, givenText, HelperUtils, type Id, openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { CardPages } from "./CardPages";
import { CardListType } from "./cardRequests";

interface MyCardListParams {
  /** Marked, unless a pick is stored. */
  id?: Id;
  callBack?: (id: Id) => void;
}

function openHistory(): void {
  HelperUtils.uploadAction(270);
  openScene("HistoryCardList");
}

/** Picks one of the user's valid cards. */
export default class MyCardList extends Screen<MyCardListParams, { picked?: Id }> {
  override state: { picked?: Id } = {};
  private readonly stored = this.opensWith(storedYearCardId, { ofUser: true });

  /**
   * A card without an id is ignored: it neither closes the list nor overwrites the stored pick.
   */
  private pick = (id: Id | undefined) => {
    if (id === undefined) return;
    this.setState({ picked: id });
    callGiven(this.props.callBack, id);
    this.closeScene();
    setCurrentYearCardId(id);
  };

  override render() {
    // The mark is compared as text, so that a card with the number 7 as its id matches a stored
    // "7".
    const picked = givenText(this.state.picked ?? this.stored.data ?? this.props.id);
    return (
      <TitledPage title="我的vu年卡">
        <CardPages
          type={CardListType.VALID}
          pageSize={3}
          empty="暂无可用保养卡"
          face={(card) => (
            <YearCardFace
              cardDetail={card}
              hasCheckBtn
              ischecked={String(card.id) === picked}
              callBack={this.pick}
            />
          )}
        />
        <MainButton pinned text="查看历史年卡" onPress={openHistory} />
      </TitledPage>
    );
  }
}
