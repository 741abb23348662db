import { TitledPage } from "@components/bars/TitledPage";
import { SpinnerOverlay } from "@components/states/SpinnerOverlay";
import { f40, fc3, scale } from "@globals";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import { LoginAdSlot } from "./LoginAdSlot";
import { RegisterStepBar } from "./RegisterStepBar";

interface AccountPageProps {
  title: string;
  /** In place of going back. */
  pressLeft?: () => void;
  /** The page is this step of a registration, on its grey ground and with an advert below. */
  step?: 1 | 2 | 3;
  /** Covers everything while a request decides. */
  busy?: boolean;
  children: ReactNode;
}

/** The frame around an account form. */
export function AccountPage({ title, pressLeft, step, busy = false, children }: AccountPageProps) {
  return (
    <TitledPage title={title} pressLeft={pressLeft} white={!step}>
      {step && <RegisterStepBar step={step} />}
      <Scroll dragClosesKeyboard contentStyle={[look.content, step && look.below]}>
        {children}
      </Scroll>
      {step && <LoginAdSlot />}
      <SpinnerOverlay visible={busy} />
    </TitledPage>
  );
}

/** A line of explanation above the rows. */
export const FormNote = ({ children }: { children: ReactNode }) => <Text style={look.note}>{children}</Text>;

const look = styles({
  content: { paddingBottom: scale(60) },
  below: { paddingTop: scale(40) },
  note: {
    padding: `0 ${scale(70)}px`,
    fontSize: f40,
    lineHeight: scale(110),
    // biome-ignore lint/plugin: this pale grey is a part of its design
    color: fc3,
  },
});
