/*
 * Draws the rows for the type and the name of an invoice head, and holds both in its own state,
 * which starts empty and goes no further than this page.
 */
import { SearchNavBar } from "@components/bars/SearchNavBar";
import { RadioCheckBox } from "@components/forms/RadioCheckBox";
import { InfoRow } from "@components/rows/InfoRow";
import { Section } from "@components/rows/Section";
import { Box } from "@platform/view/Box";
import { useState } from "react";
import { page } from "../page";
import { HeadRows, type HeadType } from "./HeadRows";

/** Has nothing to save with: the service cannot change an invoice head. */
export default function InvoiceEditPage() {
  // Undefined at first, so neither choice is checked and the row for the name stays folded until
  // the user picks the company.
  const [type, setType] = useState<HeadType>();
  const [title, setTitle] = useState("");
  return (
    <Box style={page}>
      <SearchNavBar showTitle="修改发票信息" />
      <Section>
        <HeadRows
          form={{ values: { title }, set: (_, text) => setTitle(text) }}
          type={type}
          onType={setType}
        />
        <InfoRow title="发票内容" inForm>
          <RadioCheckBox label="明细" checked />
        </InfoRow>
      </Section>
    </Box>
  );
}
