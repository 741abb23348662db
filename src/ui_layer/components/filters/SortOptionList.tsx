import type { Id } from "@globals";
import { useState } from "react";
import { OptionList } from "./OptionList";

export interface SortOption<I = Id> {
  id: I;
  value: string;
}

interface SortOptionListProps<I> {
  recommendData?: readonly SortOption<I>[] | undefined;
  /** The place of the option that is ticked at the start. */
  cickItem?: number | undefined;
  commitFun: (index: number, id: I, value: string) => void;
}

/** The options of a service under a sort bar. It keeps its tick by itself. */
export function SortOptionList<I = Id>({ recommendData, cickItem = 0, commitFun }: SortOptionListProps<I>) {
  const [chosen, choose] = useState(cickItem);
  if (!recommendData) return null;
  const pick = ({ id, value }: SortOption<I>, index: number) => {
    choose(index);
    commitFun(index, id, value);
  };
  return <OptionList options={recommendData} nameOf={({ value }) => value} chosen={chosen} onPick={pick} />;
}
