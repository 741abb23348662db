/*
 * Lays out one store's maintenance job as a section: the time, the number of chosen parts, then
 * the part lines and the labour lines. It computes nothing itself, so the count and both lists
 * must already agree when the caller passes them.
 */
import { checkoutIcons } from "@assets/checkout";
import { icons } from "@assets/icons";
import { maintenanceIcons } from "@assets/maintenance";
import { Accent } from "@components/basics/Accent";
import { MaintainPartCell, type PartLine } from "@components/maintenance/MaintainPartCell";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { Text } from "@platform/view/Text";

interface JobSectionProps {
  storeName: string;
  time: string;
  /** How many parts are chosen. */
  count: number;
  parts: readonly PartLine[];
  labour: readonly PartLine[];
}

/**
 * The name is the key, so names should differ within one list. A part and a labour line may share
 * one, as the two lists are drawn apart.
 */
const cellsOf = (lines: readonly PartLine[]) =>
  lines.map((line) => <MaintainPartCell key={line.name} {...line} />);

/** What a store is to do and when, as both confirmations show it. */
export const JobSection = ({ storeName, time, count, parts, labour }: JobSectionProps) => (
  <Section title={storeName} icon={checkoutIcons.shop}>
    <InfoRow icon={icons.clock} title="预约时间">
      {time}
    </InfoRow>
    <InfoRow icon={maintenanceIcons.list} title="商品清单">
      <Text style={rowText.fact}>
        已选<Accent>{count}</Accent>项
      </Text>
    </InfoRow>
    {cellsOf(parts)}
    <InfoRow icon={maintenanceIcons.labour} title="工时费清单" />
    {cellsOf(labour)}
  </Section>
);
