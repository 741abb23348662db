const ICONS = ["img1", "img2", "img3", "img4", "img5", "img4", "img4", "img1", "img3", "img2"] as const;

/** What a list of stores shows before its own rows arrive. */
export const PlaceholderListRows = { data: ICONS.map((icon) => ({ icon, title: "基本参数" })) };
