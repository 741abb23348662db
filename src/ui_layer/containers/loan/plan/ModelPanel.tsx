/*
 * Lists the models that a car can be switched to, in groups by year under the brand's logo and
 * name. The years are derived from the models on each render, and each year's block filters the
 * same list again, so no grouping is stored. A press hands the whole model to `onPick`; the panel
 * itself loads and changes nothing.
 */
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { CheckRow } from "@components/rows/CheckRow";
import { f40, f46, f48, givenText, ground, ink, phoneBars, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { LoanCar, LoanModel } from "./product";

/** The models of a series under their years, the newest first. */
export function ModelPanel({ car, onPick }: { car: LoanCar; onPick: (model: LoanModel) => void }) {
  const { models, product } = car;
  // A model without a year falls under "", which `Number` turns into 0, so its group comes last:
  // "2023", "", "2025" are sorted as "2025", "2023", "".
  const yearOf = ({ year }: LoanModel) => givenText(year) ?? "";
  const years = [...new Set(models.map(yearOf))].sort((one, other) => Number(other) - Number(one));
  // The mark goes by identity, so `car.model` has to be one of the objects in `car.models`; a copy
  // with the same id would leave its row unmarked.
  const row = (model: LoanModel) => (
    <CheckRow
      key={model.id}
      item={givenText(model.version) ?? ""}
      checked={model === car.model}
      onPress={() => onPick(model)}
    >
      <Text style={look.price}>{givenText(model.officialPrice)}</Text>
    </CheckRow>
  );
  return (
    <>
      <Box style={look.brand}>
        <GoodsPicture uri={givenText(product.carBrand?.logo)} style={look.logo} />
        <Text style={look.name}>{givenText(product.carBrand?.name)}</Text>
      </Box>
      <Scroll>
        {years.map((year) => (
          <Box key={year}>
            <Text style={look.year}>{year}</Text>
            {models.filter((model) => yearOf(model) === year).map(row)}
          </Box>
        ))}
      </Scroll>
    </>
  );
}

const look = styles({
  brand: {
    marginTop: phoneBars.top,
    padding: `${space.block}px ${space.edge}px`,
    ...inRow,
    gap: space.block,
  },
  logo: { width: scale(130), height: scale(110) },
  name: { fontSize: f48, fontWeight: 600, color: ink.main },
  year: {
    padding: `${space.near}px ${space.edge}px`,
    fontSize: f40,
    color: ink.second,
    background: ground.page,
  },
  price: { fontSize: f46, color: ink.red },
});
