/*
 * Draws the head of the model page from the loaded car and offers the way to another model. The
 * header changes nothing itself: the picked id goes up through `onModel`, the page loads that car,
 * and the result comes back down as new props. Until then the old pictures, name and price stay.
 */
import { carIcons } from "@assets/buyItNow";
import { Carousel } from "@components/pictures/Carousel";
import { CarouselDots } from "@components/pictures/CarouselDots";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { deviceWidth, f36, ground, type Id, ink, openScene, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { PicturesButton, WanPrice } from "../parts";
import type { ShownCar } from "./shownCar";

interface ModelPageHeaderProps {
  car: ShownCar;
  /** Hears the model that the user has picked. */
  onModel: (carModelId: Id) => void;
}

/** The model's pictures, name and guide price, and the way to another model of its series. */
export function ModelPageHeader({
  car: { carInfos, pictures, pictureCount },
  onModel,
}: ModelPageHeaderProps) {
  // The brand, the series and the model may each be missing, hence the optional reads below. The
  // picker then opens with undefined ids, and the pictures button gets 0 for its series.
  const { carBrand, carSerial, carModel, guidePrice } = carInfos;
  // Sends the ids of the shown car along, so the picker knows where the user comes from. Its
  // answer returns through a function in the scene's params, which is also how the tests stand in
  // for it.
  const pickModel = () =>
    openScene("SelectCarModels", {
      isV2: true,
      serialId: carSerial?.id,
      brandId: carBrand?.id,
      carModelId: carModel?.id,
      // Passes on the id alone. Other fields of the picked model are dropped, since the page loads
      // the whole car by that id.
      callback: ({ id }) => onModel(id),
    });
  return (
    <Box style={look.header}>
      <Box>
        <ModelPicturePager pictures={pictures} />
        <PicturesButton carSerialId={carSerial?.id ?? 0} count={pictureCount} />
      </Box>
      <Box style={look.row}>
        <Box style={look.words}>
          <Text style={look.name}>{carModel?.name}</Text>
          <WanPrice label="指导价：" yuan={guidePrice} />
        </Box>
        <Touch style={look.change} onPress={pickModel}>
          <Icon source={carIcons.change} size={22} color={ink.second} />
          <Text style={look.changeText}>更换车型</Text>
        </Touch>
      </Box>
    </Box>
  );
}

/**
 * `autoPlay` has no number here, so the pace is left to the carousel. Both states of a dot get the
 * same style, which keeps the row of dots from changing size as the pictures turn.
 */
const ModelPicturePager = ({ pictures }: { pictures: readonly string[] }) => (
  <Carousel
    items={pictures}
    loop
    autoPlay
    dots={(shown, count) => (
      <CarouselDots shown={shown} count={count} dotStyle={look.dot} activeStyle={look.dot} />
    )}
    page={(uri) => <ThumbnailImage source={{ uri }} style={look.picture} />}
  />
);

/**
 * The dot is a circle because its radius is half its side, 10 of 20, so the two have to change
 * together. The picture takes the full device width, read once when the module loads, while its
 * height is scaled.
 */
const look = styles({
  header: { marginBottom: scale(40), background: ground.card },
  picture: { width: deviceWidth, height: scale(1120) },
  dot: { width: scale(20), height: scale(20), borderRadius: scale(10) },
  row: { padding: `${space.edge}px 0`, flexDirection: "row", borderTop: `1px solid ${ground.page}` },
  words: { flex: 1, padding: `0 ${space.edge}px`, gap: space.near },
  name: { fontSize: scale(60), fontWeight: 600, color: ink.main },
  change: { padding: `0 ${space.edge}px`, ...centred, gap: 2, borderLeft: `1px solid ${stroke.divider}` },
  changeText: { fontSize: f36, color: ink.note },
});
