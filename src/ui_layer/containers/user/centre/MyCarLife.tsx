/*
 * Draws a row of three tiles: the car, its mileage and the year card. What the page passes in
 * decides how each tile looks, and whether somebody is signed in is read again at each render. A
 * missing answer shows as "--" and is kept apart from a known absence, which shows an invitation
 * instead. The mileage tile drives the field inside it through the page's ref, and the keypad
 * handlers come from the page as well.
 */
import { carNameOf } from "@app/services/user/carNameOf";
import type { UserYearCardStatus } from "@app/services/user/yearCard";
import { icons } from "@assets/icons";
import { userIcons, userPictures } from "@assets/user";
import type { MileageField, MileageProps } from "@components/myCar/MileageField";
import {
  f36,
  f40,
  fc1,
  globalstyles,
  HelperUtils,
  ink,
  lightLine,
  openScene,
  scale,
  themeColor,
} from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { MyCar } from "@store/slices/mycar";
import type { ReactNode, RefObject } from "react";
import { MileageBox } from "./MileageBox";
import { openCardOffer } from "./targets";

interface MyCarLifeProps {
  car: Partial<MyCar>;
  /** The service has said whether there is a car. */
  known: boolean;
  /**
   * Undefined means that no answer is there yet, an empty object that there is an answer without a
   * card: the first gives the disabled tile, the second the offer.
   */
  yearCard: UserYearCardStatus | undefined;
  openCars: () => void;
  /**
   * Filled only while the mileage field is drawn, so a tap before that finds null and does
   * nothing.
   */
  mileage: RefObject<MileageField | null>;
  editor: Pick<MileageProps, "showKeyboard" | "callback">;
}

/** The user's car, its mileage and the year card. */
export function MyCarLife({ car, known, yearCard, openCars, mileage, editor }: MyCarLifeProps) {
  const signedIn = HelperUtils.isLogin();
  // False for a guest, so a car still in the store is not named to him. Without a name the tile
  // shows the invitation when known is true, and "--" when it is false.
  const name = signedIn && carNameOf(car);
  return (
    <Box style={look.row}>
      <Tile
        picture={
          name ? (
            <Picture source={car.brandImgUrl} fit="contain" style={look.mark} />
          ) : (
            <Icon source={userIcons.addCar} size={MARK} color={themeColor} />
          )
        }
        title="我的爱车"
        onPress={signedIn ? openCars : () => openScene("UserLogin")}
      >
        <Note>{name || (known ? "添加爱车" : "--")}</Note>
      </Tile>
      <Tile
        picture={<Icon source={icons.mileage} size={MARK} color={sc2} />}
        title="行驶里程"
        disabled={!signedIn}
        onPress={() => mileage.current?.onPressMileage()}
      >
        {signedIn && (known || name) ? (
          <MileageBox ref={mileage} mileage={car.mileage || 0} textStyle={look.note} {...editor} />
        ) : (
          <Note>--</Note>
        )}
      </Tile>
      {yearCard ? <YearCardTile {...yearCard} /> : <UnknownCardTile />}
    </Box>
  );
}

const CardPicture = () => <Picture source={userPictures.cardYear} style={look.card} />;

/** No offer to somebody who may hold a card. */
const UnknownCardTile = () => (
  <Tile picture={<CardPicture />} title="vu年卡" disabled>
    <Note>--</Note>
  </Tile>
);

function YearCardTile({ count: usable, defalutCard }: UserYearCardStatus) {
  // A missing count is taken as none: {} gives 0 and so the offer with its price, while a count of
  // 2 gives "2张可用年/次卡" and opens the default card.
  const count = usable ?? 0;
  const open = () => {
    if (count > 0) openScene("MyCardDetail", { id: defalutCard?.id ?? "" });
    else openCardOffer({ canShare: "1" });
  };
  return (
    <Tile
      picture={<CardPicture />}
      title={count > 0 ? `${count}张可用年/次卡` : "vu年卡499元"}
      onPress={open}
    >
      <Note>{count > 0 ? "我的预约" : "立即加入"}</Note>
    </Tile>
  );
}

interface TileProps {
  picture: ReactNode;
  title: string;
  disabled?: boolean;
  onPress?: () => void;
  children: ReactNode;
}

const Tile = ({ picture, title, disabled, onPress, children }: TileProps) => (
  <Touch style={look.tile} disabled={disabled} onPress={onPress}>
    <Box style={look.picture}>{picture}</Box>
    <Text style={look.title} lines={1}>
      {title}
    </Text>
    {children}
  </Touch>
);

const Note = ({ children }: { children: string }) => (
  <Text style={look.note} lines={1}>
    {children}
  </Text>
);

/**
 * These constants stand below the components that use them. That works because the components read
 * them only when they render, after the whole module has run.
 */
const { sc2 } = globalstyles;
const MARK = scale(100);
const look = styles({
  /** What shows between the tiles parts them. */
  row: { flexDirection: "row", gap: 1, background: lightLine },
  tile: {
    flex: "1 1 0",
    height: scale(313),
    padding: `${scale(36)}px ${scale(16)}px 0`,
    alignItems: "center",
    background: "#fff",
  },
  picture: { height: scale(110), justifyContent: "center" },
  mark: { width: MARK, height: MARK },
  card: { width: scale(160), height: scale(93), borderRadius: scale(10) },
  title: { marginTop: scale(14), fontSize: f40, color: fc1 },
  note: { marginTop: scale(6), fontSize: f36, color: ink.note },
});
