import * as TabIcons from "@assets/home/TabIcons";

/** The tabs of the main screen, in their order. Any screen can choose one by place or by name. */
export const mainTabs = [
  { name: "home", title: "首页", icon: TabIcons.tabs_home, selected: TabIcons.tabs_home_a },
  { name: "newcar", title: "新车", icon: TabIcons.tabs_newcar, selected: TabIcons.tabs_newcar_a },
  { name: "discover", title: "发现", icon: TabIcons.tabs_descover, selected: TabIcons.tabs_descover_a },
  { name: "carlife", title: "养车", icon: TabIcons.tabs_carlife, selected: TabIcons.tabs_carlife_a },
  { name: "usercenter", title: "我的", icon: TabIcons.tabs_usercenter, selected: TabIcons.tabs_usercenter_a },
] as const;

export type MainTabName = (typeof mainTabs)[number]["name"];
