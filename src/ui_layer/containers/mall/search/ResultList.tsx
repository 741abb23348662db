/*
 * Shows a query's results page by page, from the car search or the loan search. The source is
 * chosen once, when the list is created, while the query is read from the props at each load. Car
 * pages pass through takeTermList, which tells the parent when the first one has brought rows. The
 * two refs tie the list and its back-to-top button together: scrolling shows or hides the button,
 * and the button scrolls the list.
 */
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { StatisticsUploader } from "@app/services/statistics/StatisticsUploader";
import { widgetPictures } from "@assets/widgets";
import { BackToTopButton } from "@components/lists/BackToTopButton";
import { PagedList } from "@components/lists/PagedList";
import type { PageSource } from "@components/lists/readPage";
import { openLoanCar } from "@components/loan/loanCars";
import { type NewCarSearchRow, type OfferLine, wayToBuy } from "@components/newCar/salesModels";
import { EmptyListView } from "@components/states/EmptyListView";
import { deviceHeight, ground } from "@globals";
import { isDone } from "@network/envelope";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import type { ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { type CarQuery, type ResultPage, searchCars } from "./carQuery";
import { DealerResultRow } from "./DealerResultRow";
import { type LoanRow, searchLoans } from "./loanSearch";

interface ResultListProps {
  query: CarQuery;
  onLoan: boolean;
  /** A first page of cars for sale has brought rows. */
  onFound: () => void;
}

const FAR_DOWN = 2 * deviceHeight;

/**
 * A way that is not known, or a line without a page, opens nothing, yet the tap is still counted,
 * with "{}" as its clickUrl.
 */
function openOffer(line: OfferLine, row: NewCarSearchRow) {
  const page = wayToBuy(row.salesModel)?.page(line, row);
  page?.open();
  const clickUrl = JSON.stringify(page?.params ?? {});
  NewCarProductDetailsMessage.action({ keyword: "", clickUrl, keyFlowId: StatisticsUploader.keyFlowId });
}

/** The pages of one query. */
export class ResultList extends Screen<ResultListProps> {
  private readonly list = createRef<PagedList<LoanRow, ResultPage>>();
  private readonly toTop = createRef<BackToTopButton>();

  /**
   * onLoan is read here once, so going from cars to loans takes a new instance of the list; new
   * props alone would keep the old source.
   */
  private readonly source: PageSource<LoanRow, ResultPage> = this.props.onLoan
    ? { load: (page) => searchLoans(this.props.query, page) }
    : {
        load: (page) => this.takeTermList(page),
        rows: ({ list }) => list,
        // A missing totalPage counts as 0, which makes page 1 the last. With a total of 3, pages 1
        // and 2 lead on and page 3 ends the list.
        isLast: ({ totalPage = 0 }, page) => page >= totalPage,
      };

  private async takeTermList(page: number) {
    const answer = await this.answer(searchCars(this.props.query, page));
    // Later pages, empty ones and failures do not report. The answer itself goes back to the list
    // in every case.
    if (page === 1 && isDone(answer) && answer.data?.list?.length) this.props.onFound();
    return answer;
  }

  private scrolled = ({ offset }: ScrollPlace) =>
    offset > FAR_DOWN ? this.toTop.current?.showIcon() : this.toTop.current?.hideIcon();

  private scrollToTop = () => this.list.current?.scrollToTop();

  /**
   * Folding the only row shortens the whole list at once, so the view goes back to the top. With
   * more rows it stays where it is.
   */
  private folded = () => {
    if (this.list.current?.state.rows.length === 1) this.scrollToTop();
  };

  /**
   * The row is bound here because DealerResultRow hands back only the line. A loan is opened by
   * the row, whichever of its lines was tapped.
   */
  private row = (row: LoanRow) => (
    <DealerResultRow
      dataSource={row}
      callback={(line) => (this.props.onLoan ? openLoanCar(row) : openOffer(line, row))}
      foldCallBack={this.folded}
    />
  );

  override render() {
    return (
      <Box style={look.area}>
        <PagedList<LoanRow, ResultPage>
          ref={this.list}
          {...this.source}
          askAgain={!this.props.onLoan}
          rowKey={({ merchantId, name, carSetId }) => [merchantId, name, carSetId].join()}
          row={this.row}
          watch={[]}
          rowHeight={340}
          empty={<EmptyListView picture={widgetPictures.emptySearch} contextText="没有找到合适的商品" />}
          onScroll={this.scrolled}
          scrollEvery={500}
        />
        <BackToTopButton ref={this.toTop} touchUpList={this.scrollToTop} />
      </Box>
    );
  }
}

const look = styles({ area: { flex: 1, background: ground.page } });
