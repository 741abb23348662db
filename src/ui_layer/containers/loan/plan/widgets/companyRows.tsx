/*
 * Shared pieces for rows about finance companies: the logo, a block of facts, a notice and the row
 * styles. CompanyFacts returns a fragment, so its parent has to lay the logo and the facts side by
 * side, which companyLook.row does.
 */
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { f36, f40, f46, givenText, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

export const NOBODY_OFFERS = "暂无机构提供该方案，请调整首付或年限";

export const CompanyLogo = ({ uri }: { uri: string | undefined }) => (
  <GoodsPicture uri={givenText(uri)} style={look.logo} />
);

interface CompanyFactsProps {
  logo: string | undefined;
  name: string | undefined;
  /**
   * Undefined or empty leaves the whole bordered text out, so no empty frame is drawn.
   */
  slogan: string | undefined;
  /** What it asks. */
  children: ReactNode;
}

/** What a row tells of a finance company. */
export const CompanyFacts = ({ logo, name, slogan, children }: CompanyFactsProps) => (
  <>
    <CompanyLogo uri={logo} />
    <Box style={look.facts}>
      <Text style={look.name}>{givenText(name)}</Text>
      <Box style={look.figures}>{children}</Box>
      {slogan && <Text style={look.slogan}>{givenText(slogan)}</Text>}
    </Box>
  </>
);

/** Stands where the figures or the companies would. */
export const Notice = ({ children }: { children: ReactNode }) => (
  <Box role="status">
    <Text style={look.notice}>{children}</Text>
  </Box>
);

/**
 * Each row draws its divider along its own top edge, so the first row of a stack has a line above
 * it too.
 */
export const companyLook = styles({
  row: {
    padding: `${scale(40)}px ${space.edge}px`,
    ...inRow,
    gap: scale(36),
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  /** Figures that a move has overtaken. */
  stale: { opacity: 0.45, transition: "opacity .2s" },
});

/**
 * The figures wrap when they run out of width, and share a baseline so that texts of different
 * sizes line up.
 */
const look = styles({
  logo: { width: scale(140), height: scale(140) },
  facts: { flex: 1, alignItems: "flex-start", gap: space.tight },
  name: { fontSize: f46, fontWeight: 600, color: ink.main },
  figures: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: space.block },
  slogan: {
    padding: "0 4px",
    border: "1px solid #f98700",
    borderRadius: 3,
    fontSize: f36,
    color: ink.orange,
  },
  notice: {
    padding: `${space.block}px ${space.edge}px`,
    fontSize: f40,
    color: ink.orange,
    textAlign: "center",
    background: ground.orangeTint,
  },
});
