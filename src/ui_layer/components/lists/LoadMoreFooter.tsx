import { f46, fc2, sc1 } from "@globals";
import { styles } from "@platform/view/styles";
import { FooterRow } from "./FooterRow";

/** The foot of a list that loads more by itself. */
export function LoadMoreFooter({ isLoadAll = false }: { isLoadAll?: boolean }) {
  return (
    <FooterRow
      busy={!isLoadAll}
      spinnerColor={sc1}
      text={isLoadAll ? "已加载全部" : "正在加载更多..."}
      style={look.row}
      textStyle={look.text}
    />
  );
}

const look = styles({
  row: { height: 60 },
  text: { fontSize: f46, color: fc2 },
});
