import { discoverPictures } from "@assets/discover";
import type { PagingState } from "@components/lists/PagedFoot";
import { Touch } from "@platform/view/Touch";
import { FootLine, LOADING, NoRows, RETRY } from "../lists/feet";

/** What stands below an article's comments; without any, an invitation to write the first. */
export function commentsFoot({ answered, bare, failed, ended, more }: PagingState, onWrite: () => void) {
  if (failed) return <FootLine text={RETRY} onPress={more} />;
  if (!answered) return null;
  if (!bare) return <FootLine text={ended ? "没有更多评论" : LOADING} />;
  return (
    <Touch onPress={onWrite}>
      <NoRows text="暂无点评，点击抢沙发" picture={discoverPictures.noComments} />
    </Touch>
  );
}
