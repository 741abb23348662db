/*
 * Lists the user's invoice heads out of the store's slice invoicelist. The load fills the slice
 * through the bound action, and the list draws what the slice holds. A press in a row comes back
 * with its kind, which picks the handler from presses. The mark for the default lives in this
 * page's state alone.
 */
import { SearchNavBar } from "@components/bars/SearchNavBar";
import { MainButton } from "@components/buttons/MainButton";
import { CustomAlert } from "@components/dialogs/CustomAlert";
import { EmptyListView } from "@components/states/EmptyListView";
import { openScene } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { fetchInvoiceList } from "@store/actions/fetchInvoiceList";
import { withAnswer } from "@store/actions/withAnswer";
import { type BoundTo, bindStore } from "@store/bindStore";
import type { InvoiceRecord } from "@store/slices/fetchSlice";
import { createRef } from "react";
import type { RowPress } from "../lists/RowActions";
import { fillSlice, SliceList } from "../lists/SliceList";
import { page } from "../page";
import { InvoiceRow } from "./InvoiceRow";

interface State {
  /** No row of the next list is this one, so the mark goes with every load. */
  marked?: InvoiceRecord;
}

/**
 * withAnswer lets the caller hear the answer of the action, which fillSlice needs to turn the
 * request into a promise.
 */
const bind = bindStore(["invoicelist"], { fetchInvoiceList: withAnswer(fetchInvoiceList) });

/** The user's invoice heads. The service only lists and adds them: the rows' actions send nothing. */
class InvoiceListPage extends Screen<BoundTo<typeof bind>, State> {
  override state: State = {};
  private readonly question = createRef<CustomAlert>();
  private readonly heads = this.opensWith(() => fillSlice(this.props.fetchInvoiceList), { ofUser: true });

  /**
   * Typed as a Record over RowPress, so a new kind of press does not compile until it has a
   * handler here.
   */
  private readonly presses: Record<RowPress, (invoice: InvoiceRecord) => void> = {
    // Takes the place of the former mark, so one row at most is ticked. Before the first press no
    // row equals undefined, and none is.
    k_press_default: (marked) => this.setState({ marked }),
    k_press_delete: () => this.question.current?.show(),
    k_press_edit: () => openScene("InvoiceEditPage"),
  };

  override render() {
    return (
      <Box style={page}>
        <SearchNavBar showTitle="发票管理" />
        <SliceList
          slice={this.props.invoicelist}
          from={this.heads}
          row={this.renderRow}
          empty={<EmptyListView contextText="暂无发票信息" />}
          pullsEmpty
        />
        <MainButton pinned text="+ 新增发票信息" onPress={() => openScene("InvoiceAddPage")} />
        <CustomAlert ref={this.question} context="确定删除该发票?" />
      </Box>
    );
  }

  /**
   * An arrow function, because it is handed to SliceList and called from there, yet needs `this`
   * for the mark and the presses.
   */
  private renderRow = (invoice: InvoiceRecord) => (
    <InvoiceRow
      invoiceData={invoice}
      isDefault={invoice === this.state.marked}
      onPress={(kind) => this.presses[kind](invoice)}
    />
  );
}
export default bind<object>(InvoiceListPage);
