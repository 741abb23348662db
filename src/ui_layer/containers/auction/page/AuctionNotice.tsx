/*
 * Draws a fixed notice about the deposit, the extension of the closing time and the reserve price.
 * LiveAuction puts it into the info tab of its page.
 */
import { f40, ground, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * The two and five minutes are only words here: no timer reads them, and the countdown runs on the
 * seconds in the lot.
 */
export const AuctionNotice = () => (
  <Box style={look.notice}>
    <Text style={look.label}>温馨提示</Text>
    <Box style={look.rules}>
      <Text>① 竞拍成功后，请及时补充提车信息，竞拍保证金自动转为购车订金；如不成功，保证金将原路返还。</Text>
      <Text>② 延时规则：竞拍最后2分钟内，若有用户出价，结束时间系统将自动延时5分钟，且不断循环；</Text>
      <Text>
        ③ 如竞拍设有保留价，未达保留价者，则属于竞拍不成功。
        <Text style={look.note}>注：拍卖保留价是指拍卖标拍卖成交价应达到的最低价格基数。</Text>
      </Text>
    </Box>
  </Box>
);

const look = styles({
  notice: {
    margin: space.edge,
    padding: space.block,
    ...inRow,
    gap: space.block,
    borderRadius: 6,
    fontSize: f40,
    background: ground.orangeTint,
  },
  label: { writingMode: "vertical-rl", letterSpacing: 4, fontWeight: 600, color: ink.orange },
  rules: { flex: 1, gap: space.near, lineHeight: "1.6", color: ink.main },
  note: { color: ink.note },
});
