/*
 * Lets the user choose a car's year or displacement in one shared step. The entry of `kinds`
 * supplies the title, the address, the field that narrows the options and the test for the marked
 * one. A pick goes to `callBack` as the bare key.
 */
import { carNameOf } from "@app/services/user/carNameOf";
import type { SeriesSpecOption } from "@components/myCar/carPicker";
import { callGiven, f46, sameId, scale, textNormal } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Displacements, SpecStep } from "./SpecStep";

type Spec = SeriesSpecOption["key"];

/** A car as its owner's screen shows it, with "未选择" for what it lacks. */
export interface CarSpecParams {
  /** Of the series. */
  id: number | string;
  year?: Spec;
  displacement?: Spec;
  /** The displacement that is marked. */
  missions?: Spec;
  brandImgUrl?: string;
  brandName?: string;
  carSerialName?: string;
  callBack?: (spec: Spec) => void;
}

/**
 * The two kinds narrow each other: years are asked for with the car's displacement, displacements
 * with its year.
 */
const kinds = {
  year: {
    title: "请选择车款",
    address: ApiEndpoints.CAR_YEAR,
    narrowedBy: "displacement",
    caption: undefined,
    isCurrent: ({ year }: CarSpecParams, { key }: SeriesSpecOption) => sameId(key, year),
  },
  displacement: {
    title: "请选择发动机排量",
    address: ApiEndpoints.CAR_SERIAL,
    narrowedBy: "year",
    caption: <Displacements />,
    // Compared with `missions`, not with `displacement`, which serves the header path and the
    // narrowing of years.
    isCurrent: ({ missions }: CarSpecParams, { key }: SeriesSpecOption) => key === missions,
  },
} as const;

/**
 * Turns the placeholder into an empty value, so it is never sent as a filter: "未选择" and undefined
 * both give "", while "1.5T" stays as it is.
 */
const chosen = (spec: Spec = ""): Spec => (spec === "未选择" ? "" : spec);

/** Offers the years of a car's series that fit its displacement, or the other way round. */
export function CarSpecPicker({ kind, ...car }: CarSpecParams & { kind: keyof typeof kinds }) {
  // For `year` and a displacement of "1.5T", the request goes to the `CAR_YEAR` address of the
  // series `id` with { displacement: "1.5T" }.
  const { title, address, narrowedBy, caption, isCurrent } = kinds[kind];
  const { id, brandImgUrl, brandName, carSerialName, displacement, callBack } = car;
  return (
    <SpecStep
      title={title}
      load={() => HttpClient.get(addressOf(address, id), { [narrowedBy]: chosen(car[narrowedBy]) })}
      header={
        <Box style={look.header}>
          <Picture source={brandImgUrl} fit="contain" style={look.picture} />
          <Text lines={1} style={look.name}>
            {carNameOf(car, "-")}
          </Text>
        </Box>
      }
      path={[brandName, carSerialName, String(chosen(displacement))]}
      caption={caption}
      shown="key"
      chosen={(option) => isCurrent(car, option)}
      onPick={({ key }) => callGiven(callBack, key)}
      closes
    />
  );
}

const look = styles({
  header: { padding: scale(50), ...inRow, gap: scale(40) },
  picture: { width: 48, height: 48 },
  name: { fontSize: f46, color: textNormal },
});
