/*
 * Draws a mock-up of a user's page, with a picture header above a scrolling group of rows. The
 * values are fixed texts, with no state or request behind them. A tap on some rows, and on the
 * button in the title bar, leaves the page through `openScene`, which is given the name of a
 * scene.
 */
import { sampleIcons } from "@assets/order/sampleIcons";
import { userIcons, userPictures } from "@assets/user";
import { tileIcons } from "@assets/user/tileIcons";
import { TitleBar } from "@components/bars/TitleBar";
import { LinkRow, RowGroup } from "@components/rows/LinkRow";
import { deviceHeight, ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { Scroll } from "@platform/view/Scroll";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** A row with an arrow that leads nowhere. */
const nowhere = () => {};

/** A mock-up of the user's page: made-up values, and real ways to his cars, orders, addresses and invoices. */
export default function Profile() {
  // There are three kinds of row. One with a real `onPress` opens a scene, one with `nowhere`
  // takes the tap and does nothing, and one without `onPress` only shows its value, such as
  // "会员等级", or its children, such as the two icons of "性别".
  return (
    <Box style={look.page}>
      <Header />
      <Scroll>
        <RowGroup>
          <LinkRow icon={userIcons.nickName} label="姓名" value="陈先生" onPress={nowhere} />
          <LinkRow icon={sampleIcons.gender} label="性别">
            <Icon source={sampleIcons.male} color={ink.link} label="男" />
            <Icon source={sampleIcons.female} color={ink.red} label="女" />
          </LinkRow>
          <LinkRow icon={userIcons.birthday} label="生日" value="1990-05-12" onPress={nowhere} />
          <LinkRow icon={userIcons.car} label="我的爱车" value="2辆" onPress={() => openScene("MyCarList")} />
          <LinkRow icon={tileIcons.orders} label="我的订单" onPress={() => openScene("MyCarOrderPage")} />
          <LinkRow icon={userIcons.address} label="我的地址" onPress={() => openScene("AddressListPage")} />
          <LinkRow icon={sampleIcons.invoice} label="我的发票" onPress={() => openScene("InvoiceListPage")} />
          <LinkRow icon={userIcons.crown} label="会员等级" value="金级会员" />
          <LinkRow icon={userIcons.phone} label="手机号码" value="13800138000" />
          <LinkRow icon={tileIcons.waitReceive} label="收货地址" value="广东省" onPress={nowhere} />
        </RowGroup>
      </Scroll>
    </Box>
  );
}

/**
 * Declared below its use, as `look` is. This works because both are read only when Profile is
 * drawn, after the whole module has run; reading them while the module loads would throw. The
 * title bar is transparent and has no line, so the picture runs on behind it.
 */
const Header = () => (
  <Picture source={userPictures.header} style={look.header}>
    <TitleBar
      title="个人资料"
      bgTransparent
      noLine
      rightButton={
        <Touch style={look.setup} onPress={() => openScene("Setup")}>
          <Text style={look.white}>配置</Text>
        </Touch>
      }
    />
    <Box style={look.person}>
      <Picture source={userPictures.head} style={look.avatar} />
      <Text style={look.white}>姓名</Text>
      <Box style={look.brands}>
        <Text style={look.white}>安澜</Text>
        <Box style={look.bar} />
        <Text style={look.white}>安澜</Text>
      </Box>
    </Box>
  </Picture>
);

/**
 * The header's height is worked out once, when the module loads: a device height of 800 gives 320,
 * and a later change does not reach it. `person` takes the room that the title bar leaves in it.
 * The avatar's width and height must stay equal, or its 50% radius gives an ellipse instead of a
 * circle.
 */
const look = styles({
  page: { flex: 1, background: ground.page },
  header: { height: deviceHeight * 0.4, background: ground.dark },
  setup: { paddingRight: space.edge },
  person: { flex: 1, ...centred, gap: space.block },
  avatar: { width: scale(260), height: scale(260), borderRadius: "50%" },
  brands: { ...inRow, gap: space.block },
  bar: { width: 1, height: 12, background: ink.onColour },
  white: { fontSize: scale(46), color: ink.onColour },
});
