import type { ParamsOf } from "@globals";

/** Articles, videos and their search. */
export const discoverScenes = {
  DiscoverPage: () => import("./tab/DiscoverPage"),
  NewsDetailPage: () => import("./article/NewsDetailPage"),
  NewsDetailPage2: () => import("./article/NewsDetailPage2"),
  VideoNewsDetailPage: () => import("./article/VideoNewsDetailPage"),
  CommentDetailPage: () => import("./article/CommentDetailPage"),
  YJHeadMainPage: () => import("./account/YJHeadMainPage"),
  DiscoverSearch: () => import("./search/DiscoverSearch"),
  DiscoverSearchResult: () => import("./search/DiscoverSearchResult"),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof discoverScenes> {}
}
