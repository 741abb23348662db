import { widgetPictures } from "@assets/widgets";
import { LoadingImage } from "@components/pictures/LoadingImage";
import { f36, f46, fc1, sc11, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface ShelfCardProps {
  picture: string | undefined;
  /** Photos fill their frame; drawings of cars and goods stand in it whole. */
  photo?: boolean;
  /** Can no longer be had. */
  gone?: boolean;
  title: string;
  /** Below the title. */
  children: ReactNode;
}

/** A car, goods or an article: its picture, and beside it what to know of it. */
export const ShelfCard = ({ picture, photo, gone, title, children }: ShelfCardProps) => (
  <Box style={look.card}>
    <Box style={look.frame}>
      <LoadingImage
        source={picture ? { uri: picture } : widgetPictures.noPicture}
        imgType="i240"
        fit={photo ? "cover" : "contain"}
        style={look.picture}
      />
      {gone && <Text style={look.gone}>已下架</Text>}
    </Box>
    <Box style={look.texts}>
      <Text style={look.title} lines={3}>
        {title}
      </Text>
      <Box style={look.rest}>{children}</Box>
    </Box>
  </Box>
);

const look = styles({
  card: { flex: 1, flexDirection: "row", gap: scale(40), padding: `${scale(50)}px ${scale(40)}px` },
  frame: {
    width: scale(340),
    height: scale(340),
    border: `1px solid ${sc11}`,
    borderRadius: scale(12),
    overflow: "hidden",
  },
  picture: { width: "100%", height: "100%" },
  gone: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: Math.max(f36, 11),
    lineHeight: scale(70),
    textAlign: "center",
    color: "#fff",
    background: "rgba(0,0,0,.6)",
  },
  texts: { flex: 1 },
  title: { fontSize: f46, lineHeight: scale(66), color: fc1 },
  rest: { marginTop: "auto" },
});
