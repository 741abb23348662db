import { TitleBar } from "@components/bars/TitleBar";
import { givenText } from "@globals";
import { FoundArticles } from "./FoundArticles";

/** What a word finds, as a scene of its own. */
export default function DiscoverSearchResult({ searchKey }: { searchKey?: string }) {
  const key = givenText(searchKey) ?? "";
  return (
    <>
      <TitleBar title={key.trim() || "搜索文章"} />
      <FoundArticles key={key} searchKey={key} />
    </>
  );
}
