/*
 * Draws the choice between a person's and a company's invoice head, with the row for the company's
 * name below it. The parent owns both type and title: a choice goes up through onType, comes back
 * as a prop and then decides whether the row is open.
 */
import { FormRows, type TextEntries } from "@components/forms/FormRows";
import { InfoRow } from "@components/rows/InfoRow";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { useEffect, useState } from "react";
import { InvoiceTypeCheckGroup } from "./InvoiceTypeCheckGroup";

export const InvoiceConstants = { invoiceTypePersonal: 1, invoiceTypeCompany: 2 } as const;
export type HeadType = (typeof InvoiceConstants)[keyof typeof InvoiceConstants];

interface HeadRowsProps {
  form: TextEntries<"title">;
  type: HeadType | undefined;
  onType: (type: HeadType) => void;
}

const TYPES = [
  { checkboxId: InvoiceConstants.invoiceTypePersonal, title: "个人" },
  { checkboxId: InvoiceConstants.invoiceTypeCompany, title: "单位" },
];

/** Whose invoice it is. For a company, the row of its name unfolds. */
export function HeadRows({ form, type, onType }: HeadRowsProps) {
  const [unfolded, setUnfolded] = useState(false);
  // Runs after the drawing, so the row is first drawn folded even when the type is the company's
  // from the start.
  useEffect(() => setUnfolded(type === InvoiceConstants.invoiceTypeCompany), [type]);
  // Is -1 while type is undefined, which leaves both choices unchecked. The group reads it for its
  // first drawing only.
  const checkIndex = TYPES.findIndex(({ checkboxId }) => checkboxId === type);
  return (
    <>
      <InfoRow title="发票抬头" inForm>
        <InvoiceTypeCheckGroup items={TYPES} checkIndex={checkIndex} onCheck={onType} />
      </InfoRow>
      <Box style={[look.fold, unfolded && look.unfolded]}>
        <FormRows form={form} rows={[{ field: "title", label: "发票抬头", hint: "请输入单位名称" }]} />
      </Box>
    </>
  );
}

/**
 * Height 0 alone would leave the folded field within reach of the keyboard; a hidden one takes no
 * focus.
 */
const look = styles({
  fold: {
    height: 0,
    display: "grid",
    overflow: "hidden",
    visibility: "hidden",
    transition: "all .2s linear",
  },
  unfolded: { height: scale(170) + 1, visibility: "visible" },
});
