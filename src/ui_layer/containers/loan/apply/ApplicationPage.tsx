/*
 * Lays out an application form: the car and the applicant's rows scroll, while the submit button
 * stays pinned below them. It keeps no state, so the caller supplies the rows, the busy flag and
 * the handler.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { MainButton } from "@components/buttons/MainButton";
import { Section } from "@components/rows/Section";
import { Scroll } from "@platform/view/Scroll";
import type { ReactNode, Ref } from "react";

interface ApplicationPageProps {
  car: ReactNode;
  children: ReactNode;
  submitText: string;
  /**
   * Changes the button's words to "请求中" as well as its state.
   */
  busy: boolean;
  onSubmit: () => void;
  /**
   * Lets the caller move the page, for instance to bring a row above the keyboard.
   */
  scroll?: Ref<Scroll>;
}

/** The car with its plan, the applicant's rows, and the button that sends them. */
export const ApplicationPage = ({
  car,
  children,
  submitText,
  busy,
  onSubmit,
  scroll,
}: ApplicationPageProps) => (
  <TitledPage title="提交分期申请">
    <Scroll ref={scroll} dragClosesKeyboard>
      {car}
      <Section title="请填写您的信息">{children}</Section>
    </Scroll>
    <MainButton pinned text={busy ? "请求中" : submitText} busy={busy} onPress={onSubmit} />
  </TitledPage>
);
