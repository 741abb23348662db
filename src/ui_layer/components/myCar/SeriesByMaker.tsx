/*
 * Fetches the makers of a brand with their series and draws them as headings with checkable rows
 * beneath. `askForMakers` brings the answer into shape, and `SeriesByMaker` draws it and reports a
 * tap with both maker and series. The choice itself is kept by the parent, which passes it back as
 * `marked`.
 */
import { CheckRow } from "@components/rows/CheckRow";
import { f40, fc2, sc9, scale, space } from "@globals";
import { getList } from "@network/getList";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CarSerial, SubBrand } from "./carPicker";

export async function askForMakers(address: string, query?: object): Promise<SubBrand[]> {
  const makers = await getList<SubBrand>(address, query);
  // Copies each maker and passes its series through `listOf`, so the raw field of the answer does
  // not reach the component.
  return makers.map((maker) => ({ ...maker, carSerials: listOf(maker.carSerials) }));
}

interface SeriesByMakerProps {
  makers: readonly SubBrand[];
  /**
   * Compared by identity, so it must be one of the objects within `makers`; a copy with the same
   * id gets no mark.
   */
  marked?: CarSerial | undefined;
  onPress: (maker: SubBrand, series: CarSerial) => void;
}

/** The series of a brand, under the names of its makers. */
export const SeriesByMaker = ({ makers, marked, onPress }: SeriesByMakerProps) => (
  <Scroll>
    {makers.map((maker) => (
      <Box key={maker.id}>
        <Text lines={1} style={look.maker}>
          {maker.name}
        </Text>
        {maker.carSerials?.map((series) => (
          <CheckRow
            key={series.id}
            item={series.name}
            checked={series === marked}
            onPress={() => onPress(maker, series)}
          />
        ))}
      </Box>
    ))}
  </Scroll>
);

const look = styles({
  maker: { padding: `0 ${space.edge}px`, fontSize: f40, lineHeight: scale(100), color: fc2, background: sc9 },
});
