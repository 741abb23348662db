/*
 * Shows one article for sale by its id; a truthy `code` in the answer replaces the service's
 * message with the notice that the article is gone.
 */
import { showCover } from "/cover.js";
import { askService, fields } from "/parts.js";

const { code, data, msg } = await askService("/life-main-mapp/entityGoods-mapi/view", { goodsId: fields.g });

showCover(data?.goodsDetailVo, code ? "很抱歉，该商品已下架" : msg, (goods) => ({
  picture: goods.imageList[0].url,
  name: goods.name,
  words: `售价：¥${goods.salePrice}，由${data.merchantVo.name}销售。打开davo即可购买。`,
}));
