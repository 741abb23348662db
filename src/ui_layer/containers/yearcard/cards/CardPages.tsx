/*
 * Asks for one kind of the user's cards page by page and lays them out in a shared slot, while the
 * caller decides how a card is drawn.
 */
import { PagedList } from "@components/lists/PagedList";
import type { YearCard } from "@components/yearcard/records";
import { Box } from "@platform/view/Box";
import type { ReactNode } from "react";
import { pageLook } from "../pageLook";
import { askForCards } from "./cardRequests";

interface CardPagesProps {
  /**
   * Sent with every page request; callers pass a `CardListType` value.
   */
  type: 1 | 2;
  pageSize: number;
  empty: string;
  /**
   * Called for each loaded card; a card without an id is keyed by its place.
   */
  face: (card: YearCard) => ReactNode;
}

/** The user's valid or expired cards, page after page. */
export const CardPages = ({ type, pageSize, empty, face }: CardPagesProps) => (
  <PagedList<YearCard>
    ofUser
    askAgain
    load={(page) => askForCards(type, page, pageSize)}
    rowKey={({ id }, place) => id ?? place}
    row={(card) => <Box style={pageLook.slot}>{face(card)}</Box>}
    empty={empty}
    end={<Box style={pageLook.listEnd} />}
  />
);
