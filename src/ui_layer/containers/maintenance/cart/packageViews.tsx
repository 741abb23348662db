/*
 * Draws the packages of a plan twice over: as tiles that put a package into the detail list or
 * take it out, and as cards that show the parts and labour of one in that list. Nothing chosen is
 * kept here. The tiles read the list they are given and report taps through `touchItem`; the cards
 * report ticks and wishes for another part to their parent.
 */
import { icons } from "@assets/icons";
import { maintenanceIcons } from "@assets/maintenance";
import { Accent } from "@components/basics/Accent";
import { MaintainPartCell } from "@components/maintenance/MaintainPartCell";
import type { MaintenanceItem, MaintenanceRecommend } from "@components/maintenance/packages";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { Tick } from "@components/shelf/Tick";
import { deviceWidth, f36, f40, f48, givenList, givenText, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";
import { type ChosenPackage, isSamePackage } from "./plan";

/**
 * `packages` are those on offer in one group, while `chosen` is the whole detail list, which may
 * hold packages of other groups too.
 */
interface PackagesProps {
  packages: readonly MaintenanceRecommend[];
  chosen: readonly ChosenPackage[];
  touchItem: (one: MaintenanceRecommend) => void;
}

/**
 * Builds the tiles for both groups, so that they look and act alike wherever a package is offered.
 */
const tilesOf = ({ packages, chosen, touchItem }: PackagesProps) =>
  packages.map((one) => {
    // Compared by id, since the entries of the list are copies with a `select` of their own. That
    // tick is not looked at: a package unticked in its card still has a marked tile, because it is
    // still in the list.
    const isChosen = chosen.some((own) => isSamePackage(own, one));
    return (
      <Touch
        key={one.maintenanceModelId}
        role="checkbox"
        checked={isChosen}
        style={look.tile}
        onPress={() => touchItem(one)}
      >
        <Picture source={isChosen ? one.selectedImageUrl : one.normalImageUrl} style={look.icon}>
          {Number(one.recommend) === 1 && <Text style={look.badge}>荐</Text>}
        </Picture>
        <Text style={[look.name, isChosen && look.chosen]}>{givenText(one.maintenanceModelName)}</Text>
      </Touch>
    );
  });

/**
 * The number counts what is due, not what is chosen: with three due packages it stays 3 when one
 * is taken out.
 */
export const DuePackages = (props: PackagesProps) => (
  <Section>
    <Text style={look.title}>
      {"你的爱车有 "}
      <Accent>{props.packages.length}</Accent>
      {" 项需要保养"}
    </Text>
    <Scroll horizontal style={look.row}>
      {tilesOf(props)}
    </Scroll>
  </Section>
);

/**
 * Closed at first, and its tiles are drawn only while it is open. The choices live in the parent,
 * so closing the group loses none.
 */
export function DeepPackageGrid(props: PackagesProps) {
  const [open, setOpen] = useState(false);
  const arrow = <Icon source={open ? icons.up : icons.down} size={18} color={ink.note} />;
  return (
    <>
      <InfoRow title="添加深度保养" end={arrow} onPress={() => setOpen(!open)} />
      {open && <Box style={look.grid}>{tilesOf(props)}</Box>}
    </>
  );
}

/**
 * `onChangePart` gets the very item object of the list, not a copy, because `withPart` later finds
 * it by identity.
 */
interface PackageDetailProps {
  one: ChosenPackage;
  onTick: () => void;
  onChangePart: (item: MaintenanceItem) => void;
}

/**
 * One card for each entry of the detail list. Unticking leaves its parts and labour in view; only
 * the tick changes here, and the sum is made elsewhere.
 */
export function PackageDetail({ one, onTick, onChangePart }: PackageDetailProps) {
  // Falls back to empty text, as the name also goes into the label of the tick.
  const name = givenText(one.maintenanceModelName) ?? "";
  const tick = (
    <Touch role="checkbox" checked={one.select} label={`勾选${name}`} onPress={onTick}>
      <Tick on={one.select} />
    </Touch>
  );
  return (
    <Section title={name} icon={maintenanceIcons.work} end={tick}>
      {givenList(one.maintenanceItems).map((item) => {
        // An item without a part still gets its row, with price 0 and count 1. The price already
        // covers all the pieces, so it is passed on without being multiplied by the count.
        const { imageUrl, partsName, partsPrice, partsQuantity } = item.maintenancePart ?? {};
        // A missing name joins as empty text, so an item without a part shows its own name alone.
        const title = [item.name, partsName].map(givenText).join(" ");
        return (
          <MaintainPartCell
            key={item.id}
            icon={imageUrl}
            name={title}
            sign="￥"
            price={partsPrice ?? 0}
            count={partsQuantity ?? 1}
          >
            <Touch onPress={() => onChangePart(item)}>
              <Text style={look.change}>更换</Text>
            </Touch>
          </MaintainPartCell>
        );
      })}
      <InfoRow title="工时费">
        <PriceText yuan={one.timeCost ?? 0} sign="￥" p={44} fcNum={1} />
      </InfoRow>
    </Section>
  );
}

/**
 * A tile is a quarter of the screen wide, so the deep packages wrap after four. The badge is
 * placed against the picture, which has to stay `relative`; its negative offsets push it slightly
 * over the corner.
 */
const look = styles({
  title: {
    padding: `${scale(40)}px ${space.edge}px ${space.near}px`,
    fontSize: f48,
    fontWeight: 600,
    color: ink.main,
  },
  row: { flex: "none" },
  grid: { flexDirection: "row", flexWrap: "wrap", background: ground.card },
  tile: {
    width: deviceWidth / 4,
    padding: `${space.near}px 2px ${scale(36)}px`,
    alignItems: "center",
    gap: space.near,
  },
  icon: { position: "relative", width: scale(170), height: scale(170), borderRadius: 10 },
  badge: {
    position: "absolute",
    top: -4,
    right: -6,
    padding: "0 3px",
    borderRadius: 4,
    fontSize: f36,
    color: ink.onColour,
    background: ground.red,
  },
  name: { fontSize: f40, color: ink.note, textAlign: "center", textWrap: "balance" },
  chosen: { fontWeight: 600, color: ink.red },
  change: { fontSize: f40, color: ink.link },
});
