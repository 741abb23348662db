import { dealerIcons } from "@assets/dealer";
import { TitleBar } from "@components/bars/TitleBar";
import { PagedList } from "@components/lists/PagedList";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { givenId, givenText, globalstyles, type Id, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { AgencyController } from "../AgencyController";
import { pictureOfAdvert } from "../dealerRecord";
import type { AgencyArticle } from "../records";
import { rowLook } from "../rowLook";
import { openNews } from "./openNews";

const PAGE_SIZE = 10;

/** All of a dealer's promotions and news. */
export default function AgencyMoreNewsList({ merchantId }: { merchantId?: Id | undefined }) {
  return (
    <>
      <TitleBar title="更多资讯" noLine />
      <PagedList<AgencyArticle>
        load={(page) => AgencyController.getAgencyNews(givenId(merchantId), page, PAGE_SIZE)}
        rowKey={({ id }, place) => id ?? `row ${place}`}
        row={(article) => <NewsRow article={article} />}
        empty="该车型暂无相关资讯!"
      />
    </>
  );
}

const NewsRow = ({ article }: { article: AgencyArticle }) => (
  <Touch style={rowLook.row} feedback="underlay" onPress={() => openNews(article)}>
    <ThumbnailImage source={{ uri: pictureOfAdvert(article) }} style={look.picture} />
    <Box style={look.words}>
      <Text lines={2} style={[rowLook.name, look.title]}>
        {givenText(article.title)}
      </Text>
      <Box style={look.foot}>
        <Icon source={dealerIcons.eye} size={15} color={ink.note} />
        <Text style={[rowLook.note, rowLook.wide]}>{givenText(article.visits) ?? "0"}</Text>
        <Text style={rowLook.note}>{givenText(article.publishTime)}</Text>
      </Box>
    </Box>
  </Touch>
);

const look = styles({
  picture: { width: scale(370), height: scale(320), borderRadius: 4, overflow: "hidden" },
  words: {
    flex: 1,
    alignSelf: "stretch",
    padding: space.tight,
    paddingRight: 0,
    justifyContent: "space-between",
  },
  title: { fontSize: globalstyles.f48 },
  foot: { flexDirection: "row", alignItems: "center", gap: space.tight },
});
