import { carIcons } from "@assets/myCar";
import { widgetPictures } from "@assets/widgets";
import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TextField } from "@platform/view/TextField";
import { Touch } from "@platform/view/Touch";
import type { Ref } from "react";

interface BrandSearchBarProps {
  field: Ref<TextField>;
  text: string;
  onChange: (text: string) => void;
  onSearch: () => void;
  onBack: () => void;
}

export const BrandSearchBar = ({ field, text, onChange, onSearch, onBack }: BrandSearchBarProps) => (
  <Box style={look.bar}>
    <Touch style={look.side} label="返回" onPress={onBack}>
      <Icon source={widgetPictures.backIcon} size={exchange(58)} color={textNormal} />
    </Touch>
    <Box style={look.box}>
      <Icon source={carIcons.search} size={exchange(50)} color={fc3} />
      <TextField
        ref={field}
        style={look.field}
        value={text}
        placeholder="请输入品牌或车型"
        placeholderColor={fc3}
        submitKey="search"
        onChangeText={onChange}
        onSubmit={onSearch}
      />
    </Box>
    <Touch style={look.side} onPress={onSearch}>
      <Text style={look.search}>搜索</Text>
    </Touch>
  </Box>
);

const { exchange, statusBarHeight, XPaddingTopHeight, f46, fc3, sc9, textNormal } = globalstyles;
const look = styles({
  bar: {
    height: statusBarHeight,
    paddingTop: XPaddingTopHeight,
    flexDirection: "row",
    alignItems: "center",
  },
  side: { flex: 1, height: "100%", alignItems: "center", justifyContent: "center" },
  box: {
    flex: 8,
    height: exchange(100),
    padding: `0 ${exchange(30)}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: exchange(16),
    borderRadius: exchange(50),
    background: sc9,
  },
  field: { flex: 1, height: "100%", fontSize: f46, color: textNormal },
  search: { fontSize: f46, color: textNormal, whiteSpace: "nowrap" },
});
