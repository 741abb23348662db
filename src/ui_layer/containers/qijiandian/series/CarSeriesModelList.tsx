/*
 * Draws a card that lists a car series' models for one model year at a time. The caller's year
 * groups become a row of tabs, and the pressed tab's position, the one piece of state here, picks
 * the group whose engines and models are drawn below. A press on a model opens its detail page
 * directly, while the compare and inquiry buttons hand the whole model back to the caller through
 * the two callbacks. With no usable year the card is left out altogether.
 */
import type { SerialModel, YearGroup } from "@app/services/newCar/carSerialDetail";
import { carIcons } from "@assets/buyItNow";
import { RowArrow } from "@components/rows/RowArrow";
import { f40, f48, givenList, ground, ink, openScene, scale, space, stroke } from "@globals";
import type { SentList } from "@network/read";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";
import { InquiryButton, rowButton } from "../parts";

interface ModelActions {
  onAddCar: (model: SerialModel) => void;
  onInquiry: (model: SerialModel) => void;
}

/** The models of one year after the other, by engine. */
export function CarSeriesModelList({ years, ...actions }: { years: SentList<YearGroup> } & ModelActions) {
  // A position in the filtered `tabs`, not a year. It survives a change of `years`, so it may then
  // point at another year or past the end, which the optional chaining below allows for.
  const [shown, changeYearList] = useState(0);
  // A group with an empty or missing year can't serve as tab label or key. Positions count after
  // this filter: of 2024, "" and 2023, the last gets position 1.
  const tabs = givenList(years).filter(({ year }) => year);
  // This return has to stay below `useState`, because React needs the same hooks to run on each
  // render.
  if (tabs.length === 0) return null;
  return (
    <Box style={look.section}>
      <Box role="tablist">
        <Scroll horizontal>
          {tabs.map(({ year }, index) => (
            <Touch
              key={year}
              style={look.tab}
              role="tab"
              checked={index === shown}
              onPress={() => changeYearList(index)}
            >
              <Text style={[look.year, index === shown && look.shownYear]}>{year}款</Text>
            </Touch>
          ))}
        </Scroll>
      </Box>
      {givenList(tabs[shown]?.carModelList).map(({ engineAndPower, carModelDetailList }) => (
        <Box key={engineAndPower}>
          <Text style={look.engine}>{engineAndPower}</Text>
          {givenList(carModelDetailList).map((model, place) => (
            <Model key={model.carModelId} model={model} parted={place > 0} {...actions} />
          ))}
        </Box>
      ))}
    </Box>
  );
}

/**
 * One model's row. `parted` is false for the first model under an engine, so the divider falls
 * between models and not right below the engine's heading.
 */
function Model({
  model,
  parted,
  onAddCar,
  onInquiry,
}: { model: SerialModel; parted: boolean } & ModelActions) {
  // The numeric amount decides whether there is a price, and the ready-made text is what gets
  // shown. An amount of exactly 0 gives "--", while an undefined amount still shows
  // `officialPrice`.
  const { carModelId, carModelName, officialPriceAmount, officialPrice, reference } = model;
  return (
    <Touch feedback="none" onPress={() => openScene("CarModelDetailPage", { carModelId })}>
      <Box style={[look.words, parted && look.parted]}>
        <Box style={look.line}>
          <Text lines={1} style={look.name}>
            {carModelName}
          </Text>
          <RowArrow />
        </Box>
        <Box style={look.line}>
          <Text style={look.grey}>指导价：{officialPriceAmount === 0 ? "--" : officialPrice}</Text>
          {reference && (
            <Text style={look.grey}>
              参考价：<Text style={look.reference}>{reference}</Text>
            </Text>
          )}
        </Box>
      </Box>
      <Box style={rowButton.row}>
        <Touch style={rowButton.button} onPress={() => onAddCar(model)}>
          <Icon source={carIcons.compare} size={16} color={ink.orange} />
          <Text style={rowButton.text}>对比</Text>
        </Touch>
        <InquiryButton onPress={() => onInquiry(model)} />
      </Box>
    </Touch>
  );
}

/**
 * The components above may use these styles although they stand below them, since they read `look`
 * when they render, after the module has loaded.
 */
const look = styles({
  section: { marginTop: space.block, background: ground.card },
  tab: { height: 44, padding: `0 ${space.edge}px`, justifyContent: "center" },
  year: { fontSize: f48, whiteSpace: "nowrap", color: ink.main },
  shownYear: { fontWeight: "bold", color: ink.orange },
  engine: {
    padding: `${space.near}px ${space.edge}px`,
    fontSize: f40,
    color: ink.second,
    background: ground.inset,
  },
  words: { margin: `0 ${space.edge}px`, padding: `${scale(44)}px 0 ${space.block}px`, gap: space.near },
  parted: { borderTop: `1px solid ${stroke.divider}` },
  line: { ...inRow, justifyContent: "space-between" },
  name: { flex: 1, fontSize: f48, color: ink.main },
  grey: { fontSize: f40, color: ink.note },
  reference: { fontSize: f48, fontWeight: "bold", color: ink.red },
});
