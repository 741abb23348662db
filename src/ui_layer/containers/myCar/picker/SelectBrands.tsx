import { BrandIndexList, type BrandIndexListProps } from "@components/myCar/BrandIndexList";

export type SelectBrandsParams = Pick<BrandIndexListProps, "from" | "callBack">;

/** First step of the car picker: the brand. */
export default function SelectBrands(params: SelectBrandsParams) {
  return <BrandIndexList {...params} isPicker />;
}
