/*
 * Builds the address of an order's QR picture from the signed-in user's token, and draws two cards
 * around such a picture. `StoreQrCodeView` is given its source ready-made, so its caller picks the
 * target, whereas `CardQrCodeView` calls `qrPictureOf` itself with the card service as target. The
 * code is drawn by the service behind the address; here it is just a picture to load.
 */
import { ground, type Id, ink, scale, space, User } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** What a code stands for. */
export const QrTarget = { ORDER: 1, INQUIRY: 2, CARD_SERVICE: 9 } as const;

/** The picture of a code; none for a guest. Its address holds the token: never log it. */
export function qrPictureOf(type: (typeof QrTarget)[keyof typeof QrTarget], targetId: Id): PictureSource {
  // Read anew at each call. A source made before signing in stays undefined until its caller asks
  // again, and one made earlier keeps the token it was built with.
  const { token } = User;
  return token ? { uri: addressOf(ApiEndpoints.ORDER_ERCODE, { type, targetId, token }) } : undefined;
}

/** What the user shows at the store. */
export const StoreQrCodeView = ({ source, verifyCode }: { source: PictureSource; verifyCode: string }) => (
  <Box style={look.block}>
    <Text style={look.code}>{verifyCode}</Text>
    <Picture source={source} fit="contain" label="订单二维码" style={look.picture} />
    <Text style={look.hint}>到店扫一扫 节省您与门店的对接时间</Text>
  </Box>
);

interface CardQrCodeViewProps {
  /**
   * Becomes the `targetId` in the picture's address, so another order means another picture.
   */
  orderId?: Id | undefined;
  /**
   * Shown as text beside the picture and not part of its address; when absent, its label stands
   * alone.
   */
  verifyCode?: string | undefined;
}

/** The code that a store scans for the service of a year card. */
export const CardQrCodeView = ({ orderId = "", verifyCode }: CardQrCodeViewProps) => (
  <Box style={[look.block, look.close]}>
    <Text style={look.hint}>
      到店<Text style={look.red}>扫一扫</Text>，节省您与门店的对接时间
    </Text>
    <Text style={look.heading}>订单二维码</Text>
    <Text style={look.label}>
      服务码：<Text style={[look.heading, look.red]}>{verifyCode}</Text>
    </Text>
    <Picture
      source={qrPictureOf(QrTarget.CARD_SERVICE, orderId)}
      fit="contain"
      label="订单二维码"
      style={look.smallPicture}
    />
  </Box>
);

const look = styles({
  block: { padding: space.edge, alignItems: "center", gap: scale(36), background: ground.card },
  code: { fontSize: scale(66), fontWeight: 600, letterSpacing: scale(6), color: ink.main },
  picture: { width: scale(590), height: scale(590), border: `${scale(20)}px solid ${ground.page}` },
  hint: { fontSize: scale(40), color: ink.note },
  close: { gap: space.tight },
  heading: { fontSize: scale(52), fontWeight: "bold", color: ink.main },
  label: { fontSize: scale(44), color: ink.second },
  red: { color: ink.red },
  smallPicture: { width: scale(435), height: scale(447) },
});
