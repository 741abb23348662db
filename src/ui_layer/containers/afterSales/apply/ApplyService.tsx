/*
 * Draws an after-sales form whose goods and amounts are constants in the markup. Two things
 * change: the photos, which go from the picker modal through the page's state to the strip, and
 * the reason, which `ReasonField` keeps to itself. The page opens the modal through a reference,
 * as the modal has no prop here that says whether it is open.
 */
import { icons } from "@assets/icons";
import { servicePictures } from "@assets/order";
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { CommonStyle } from "@components/order/CommonStyle";
import { PhotoPickerModal } from "@components/pictures/PhotoPickerModal";
import { PhotoStrip } from "@components/pictures/PhotoStrip";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useRef, useState } from "react";
import { DescriptionInput } from "../DescriptionInput";
import { GoodsLine } from "../GoodsLine";
import { AmountRow, Hint } from "./formParts";

/**
 * Each text is also the key of its row in the list, so no two may be equal.
 */
const REASONS = ["不想要了", "预约不到时间", "门店距离太远", "服务与描述不符", "价格不合适", "其他原因"];

/** The layout of an after-sales form, with made-up values. It sends nothing. */
export default function ApplyService() {
  // Additions go through an updater function, so pictures that arrive in quick succession are each
  // appended to the latest list and none is lost.
  const [photos, setPhotos] = useState<string[]>([]);
  const picker = useRef<PhotoPickerModal>(null);
  return (
    <TitledPage title="申请售后">
      <Scroll>
        <Section>
          <GoodsLine picture={servicePictures.wash_car} name="精致洗车（五座轿车）">
            <PriceText yuan={68} />
          </GoodsLine>
        </Section>
        <ReasonField />
        <Section title="问题描述">
          <DescriptionInput placeholder="你最多可输入200字" />
        </Section>
        <Section title="上传凭证">
          <PhotoStrip uris={photos} most={3} onAdd={() => picker.current?.open()} />
          <Hint text="最多上传3张，每张不超过5M，支持JPG、BMP、PNG" />
        </Section>
        <Section title="退款金额">
          <AmountRow label="申请退款金额:" amount="68.00" />
          <AmountRow label="实际可退金额:" amount="58.00" note=" (已扣出优惠券和积分抵扣金额)" />
        </Section>
        <MainButton text="提交申请" style={look.button} />
      </Scroll>
      <PhotoPickerModal ref={picker} onGetImage={({ uri }) => setPhotos((held) => [...held, uri])} />
    </TitledPage>
  );
}

/** Its list drops down over the form. */
function ReasonField() {
  const [reason, setReason] = useState("");
  const [isOpen, setOpen] = useState(false);
  // Choosing closes the list as well; a tap beside it closes it and leaves the reason as it was.
  const choose = (chosen: string) => {
    setReason(chosen);
    setOpen(false);
  };
  // The transparent layer exists only while the list is open. It lies under the field and its list
  // but over the rest, so a tap elsewhere closes the list and doesn't reach the form.
  return (
    <>
      {isOpen && <Touch style={look.beside} feedback="none" label="收起" onPress={() => setOpen(false)} />}
      <Box style={look.field}>
        <InfoRow
          title="退货原因"
          hint="请选择退货原因"
          end={<Icon source={isOpen ? icons.up : icons.down} size={16} color={ink.note} />}
          onPress={() => setOpen(!isOpen)}
        >
          {reason}
        </InfoRow>
        <Scroll style={[look.list, isOpen && look.open]}>
          {REASONS.map((one) => (
            <Touch key={one} style={CommonStyle.row} feedback="underlay" onPress={() => choose(one)}>
              <Text style={rowText.entry}>{one}</Text>
            </Touch>
          ))}
        </Scroll>
      </Box>
    </>
  );
}

/**
 * The closed list stays mounted at height 0, which lets its height animate both ways. Hiding it as
 * well keeps its rows from being tapped or focused, and the transition on `visibility` keeps them
 * in sight until the list has folded up. `inset: "100% 0 auto"` hangs it from the lower edge of
 * the field.
 */
const look = styles({
  button: { marginTop: scale(80), marginBottom: scale(80) },
  beside: { position: "absolute", inset: 0, zIndex: 1 },
  field: { position: "relative", zIndex: 2, marginTop: space.block },
  list: {
    position: "absolute",
    inset: "100% 0 auto",
    height: 0,
    visibility: "hidden",
    background: ground.card,
    boxShadow: "0 6px 12px rgba(0,0,0,.15)",
    transition: "height .2s linear, visibility .2s",
  },
  open: { height: scale(650), visibility: "visible" },
});
