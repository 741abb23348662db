import { TitleBar } from "@components/bars/TitleBar";
import { f40, ground, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface LeadPageProps {
  title: string;
  /** At the right end of the title bar, on its red ground. */
  titleRight?: ReactNode;
  /** In place of going back. */
  onBack?: () => void;
  children: ReactNode;
}

/** The frame of the forms that give a buyer's name and phone to dealers. */
export const LeadPage = ({ title, titleRight, onBack, children }: LeadPageProps) => (
  <Box style={look.page}>
    <Box style={look.top}>
      <TitleBar title={title} bgTransparent noLine rightButton={titleRight} pressLeft={onBack} />
    </Box>
    {children}
  </Box>
);

/** A grey line of words between the blocks of such a form. */
export const LeadNote = ({ children }: { children: string }) => <Text style={look.note}>{children}</Text>;

const look = styles({
  page: { flex: 1, background: ground.page },
  top: { background: `linear-gradient(100deg, #b81a24, ${ground.red})` },
  note: { padding: `${space.block}px ${space.edge}px`, fontSize: f40, color: ink.second },
});
