/*
 * Draws one fixed product page: a picture, a name with a rating line, and a button pinned below.
 * Its texts are literals and its picture has no address, so the page makes no request, keeps no
 * state and takes no props. The button is given no press handler.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { f40, f50, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** A static sample of a finance product's page. */
export default function TestLoan() {
  return (
    <TitledPage title="产品详情" white>
      <Box style={look.product}>
        <GoodsPicture uri={undefined} style={look.logo} />
        <Box style={look.words}>
          <Text style={look.name}>示例汽车金融-轻松贷</Text>
          <Text style={look.note}>
            <Text style={look.rating}>4.7</Text>分 / 873条评价 1000人申请
          </Text>
        </Box>
      </Box>
      <Box style={look.gap} />
      <MainButton text="提交申请" pinned />
    </TitledPage>
  );
}

/**
 * `gap` stands after the spread of `inRow`, so the value given here wins over one from there. The
 * logo has a fixed size, and `words` takes the width that is left in the row.
 */
const look = styles({
  product: { padding: space.edge, ...inRow, gap: space.edge },
  logo: { width: scale(200), height: scale(200) },
  words: { flex: 1, gap: space.near },
  name: { fontSize: f50, fontWeight: 600, color: ink.main },
  note: { fontSize: f40, color: ink.note },
  rating: { fontSize: f50, color: ink.orange },
  gap: { flex: 1, background: ground.page },
});
