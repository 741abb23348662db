/*
 * Stacks the sections of a sample order form, with the total and its button at the end of the same
 * scroll. The sections share no state: neither the typed fields nor the tick reach the page, and
 * the button only shows an alert.
 */
import { carIcons } from "@assets/buyItNow";
import { earlyPictures } from "@assets/fixedpricecar";
import { SearchNavBar } from "@components/bars/SearchNavBar";
import { TotalBar } from "@components/bars/TotalBar";
import { BookedCar, CarColours, TradeTermsRow } from "@components/booking/order/parts";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { ground, HelperUtils } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { TextField } from "@platform/view/TextField";
import { useState } from "react";
import { FixedPriceSubmitOrder } from "./FixedPriceSubmitOrder";

const _getOrder = () => HelperUtils.alert("提交订单");

/** The first draft of the fixed-price order form. It reads nothing and orders nothing. */
export default function FixedPriceSubmit(_params: { car?: string }) {
  // The total is written out, not computed. It agrees with the rows of FixedPriceSubmitOrder: a
  // deposit of 1000 less 100 for the coupon and 20 for the points is 880.
  return (
    <Box style={look.page}>
      <SearchNavBar showTitle="确认订单" />
      <Scroll>
        <FixedPriceSubmitCarUserInfo />
        <FixedPriceSubmitCarInfo />
        <FixedPriceSubmitOrder />
        <FixedPriceSubmitAgree />
        <TotalBar label="实付款:" sign="￥" total={880} text="提交订单" onPress={_getOrder} />
      </Scroll>
    </Box>
  );
}

/**
 * Each label is the row's key and title as well as the field's own label, so the two must differ.
 */
const FixedPriceSubmitCarUserInfo = () => (
  <Section title="车主信息" icon={carIcons.registrant}>
    {["姓名", "联系方式"].map((label) => (
      <InfoRow key={label} title={label} inForm>
        <TextField label={label} placeholder="Hello" style={look.field} />
      </InfoRow>
    ))}
  </Section>
);

const FixedPriceSubmitCarInfo = () => (
  <Section title="车辆信息" icon={carIcons.registrant}>
    <BookedCar image={undefined} standIn={earlyPictures.car} name="宝马3系 2016款 320Li 进取型">
      <CarColours exterior="雪山白" interior="黑色" />
    </BookedCar>
    <InfoRow title="赠品: ">PDI检测、验车、临时牌照（一个月）</InfoRow>
  </Section>
);

/**
 * The tick is kept here, so a change redraws this row alone and is lost when the form is left.
 */
function FixedPriceSubmitAgree() {
  const [checked, setChecked] = useState(false);
  return <TradeTermsRow words="我已同意并阅读" checked={checked} onChange={setChecked} />;
}

const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.page },
  field: { ...rowText.entry, flex: 1, alignSelf: "stretch" },
});
