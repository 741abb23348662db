/*
 * Lists what a card covers: a heading, the number of packages, a row for each package and a
 * closing row for the free labour. YearMaintainTemplates does the counting and handles the empty
 * case, while CoveredRows draws the rows and leaves the text behind a package's name to its caller
 * through partsText.
 */
import { maintenanceIcons } from "@assets/maintenance";
import { Accent } from "@components/basics/Accent";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { Text } from "@platform/view/Text";
import { BarredHeading } from "../BarredHeading";
import { MaintainPartCell } from "../MaintainPartCell";
import { type MaintenanceTemplate, partsOf } from "../packages";

interface CoveredRowsProps {
  templates: readonly MaintenanceTemplate[];
  /** What stands behind a package's name. */
  partsText: (template: MaintenanceTemplate) => string;
}

/** A card's packages, and the labour that comes free with them. */
export const CoveredRows = ({ templates, partsText }: CoveredRowsProps) => (
  <>
    {templates.map((template) => (
      <MaintainPartCell
        key={template.maintenanceModelId}
        icon={template.selectedImageUrl}
        name={(template.maintenanceModelName ?? "") + partsText(template)}
      />
    ))}
    <InfoRow icon={maintenanceIcons.labour} title="工时费">
      免工时费
    </InfoRow>
  </>
);

/**
 * Names just the first part, however many the package has; a missing name becomes an empty text
 * instead of "undefined".
 */
const firstPartText = (template: MaintenanceTemplate) => `(${partsOf(template)[0]?.partsName ?? ""})`;

/**
 * With no packages the count reads 0 and a single notice replaces the rows, the labour row
 * included.
 */
export const YearMaintainTemplates = ({ templates }: Pick<CoveredRowsProps, "templates">) => (
  <>
    <BarredHeading title="保养套餐明细" />
    <InfoRow icon={maintenanceIcons.list} title="保养项目">
      <Text style={rowText.fact}>
        已选<Accent>{templates.length}</Accent>项
      </Text>
    </InfoRow>
    {templates.length > 0 ? (
      <CoveredRows templates={templates} partsText={firstPartText} />
    ) : (
      <InfoRow title="暂无可选保养项目" />
    )}
  </>
);
