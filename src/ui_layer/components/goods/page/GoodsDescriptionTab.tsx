import { getDescription } from "@app/services/goods/goodsRequests";
import { Loaded } from "@components/states/Loaded";
import { AutoHeightWebView } from "@components/web/AutoHeightWebView";
import type { Id } from "@globals";
import { Screen } from "@platform/Screen";
import { type RefreshControl, Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";

/** What a reader may want to touch. */
const TOUCHABLE = /<(a|audio|button|details|iframe|video)\b/i;

/** The tab "图文详情". */
export class GoodsDescriptionTab extends Screen<{ goodsId: Id; refreshView?: RefreshControl | undefined }> {
  private readonly htmlStr = this.opensWith(() => getDescription(this.props.goodsId));

  override render() {
    return (
      <Loaded from={this.htmlStr}>
        {(html) => (
          <Scroll {...this.props.refreshView}>
            {html && <AutoHeightWebView source={{ html }} style={!TOUCHABLE.test(html) && look.untouched} />}
          </Scroll>
        )}
      </Loaded>
    );
  }
}

// A frame keeps the touches on it, and the pages around it could not be turned.
const look = styles({ untouched: { pointerEvents: "none" } });
