import { CarPkStrip } from "@components/carpk/CarPkStrip";
import type { Id } from "@globals";
import { Text } from "@platform/view/Text";
import { useState } from "react";

const blockData = [1, 2, 3, 4].map((id) => ({
  id,
  name: `车${id}`,
  brandName: "安澜",
  brandImgUrl: "",
  checked: true,
}));

/** A host of the strip of cars that says what it is told. */
export default function StripScreen() {
  const [ids, setIds] = useState<Id[]>([]);
  const [unticked, untick] = useState<Id>();
  return (
    <>
      <CarPkStrip blockData={blockData} addCarPk={() => {}} selectCarPk={untick} setIds={setIds} />
      <Text>{`order ${ids.join()}; unticked ${unticked ?? "none"}`}</Text>
    </>
  );
}
