import { ChoiceSheet, choiceText } from "@components/dialogs/ChoiceSheet";
import { Text } from "@platform/view/Text";
import { Component, createRef } from "react";

export interface RefundQuestion {
  orderTitle: string;
  dataSource: readonly string[];
  /** The row that is ticked at first. With ticks, closing the sheet answers that row. */
  ticked?: number;
  backText: (position: number) => void;
}

/** Asks the questions of an application, one at a time. Opened through a reference. */
export class RefundChoiceSheet extends Component<object, { question: RefundQuestion }> {
  override state: { question: RefundQuestion } = {
    question: { orderTitle: "请选择", dataSource: [], backText() {} },
  };
  private readonly sheet = createRef<ChoiceSheet<string>>();

  open(question: RefundQuestion): void {
    if (question.dataSource.length > 0) this.setState({ question }, this.sheet.current?.open);
  }

  override render() {
    const { orderTitle, dataSource, ticked, backText } = this.state.question;
    return (
      <ChoiceSheet
        ref={this.sheet}
        title={orderTitle}
        choices={dataSource}
        row={(choice) => <Text style={choiceText.plain}>{choice}</Text>}
        ticked={ticked}
        onChoose={(_choice, position) => backText(position)}
        onDismiss={() => ticked !== undefined && backText(ticked)}
      />
    );
  }
}
