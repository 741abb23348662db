import { globalstyles } from "@globals";
import { styles } from "@platform/view/styles";
import { FooterRow } from "./FooterRow";

/** The foot of a list that loads more by itself. */
export function LoadMoreFooter({ isLoadAll = false }: { isLoadAll?: boolean }) {
  return (
    <FooterRow
      busy={!isLoadAll}
      spinnerColor={globalstyles.sc1}
      text={isLoadAll ? "已加载全部" : "正在加载更多..."}
      style={look.row}
      textStyle={look.text}
    />
  );
}

const look = styles({
  row: { height: 60 },
  text: { fontSize: globalstyles.f46, color: globalstyles.fc2 },
});
