/*
 * Draws the home page, or with the hash #list the long list, from bare elements. Home fetches its
 * own floors, and its button sets the flag in Plain that lays Search over it. The ids root, opened
 * and list are the selectors by which scripts/bench.js finds its targets, so rename them in both
 * places.
 */
import { type CSSProperties, useEffect, useState } from "react";
import { createRoot } from "react-dom/client";
import { type Row, rows } from "./rows";

// The app's pages as plain Preact would draw them: no layers, no store, inline styles.

interface Item {
  id: number;
  img?: string;
  imgUrl?: string;
  renderData?: { name?: string; text?: string };
}
interface Floor {
  id: number;
  titleIcon?: string;
  data: Item[];
}

/**
 * Stands on the page's own origin; the bench's preview server passes such -mapp paths on to the
 * service.
 */
const HOME = "/common-main-mapp/cmsdata/1001/1?cityName=%E5%B9%BF%E5%B7%9E%E5%B8%82";

function Home({ open }: { open: () => void }) {
  // Empty until the answer comes, so the button is drawn before any floor.
  const [floors, setFloors] = useState<Floor[]>([]);
  useEffect(() => {
    fetch(HOME)
      .then((answer) => answer.json())
      .then(({ data }) => setFloors(data.floors));
  }, []);
  // More than four entries stand five in a row, fewer stand in pairs: 8 make rows of 5 and 3, 4
  // make two rows of 2.
  return (
    <div style={{ height: "100vh", overflow: "auto" }}>
      <button type="button" id="search" onClick={open}>
        请输入品牌、商品名称
      </button>
      {floors.map((floor) => (
        <section key={floor.id} style={{ paddingBottom: 12 }}>
          {floor.titleIcon && <img src={floor.titleIcon} alt="" style={{ width: "100%" }} />}
          <div style={{ display: "flex", flexWrap: "wrap" }}>
            {floor.data.map((item) => (
              <div key={item.id} style={{ width: floor.data.length > 4 ? "20%" : "50%" }}>
                <img src={item.img || item.imgUrl} alt="" style={{ width: "100%" }} />
                <span>{item.renderData?.name ?? item.renderData?.text}</span>
              </div>
            ))}
          </div>
        </section>
      ))}
    </div>
  );
}

const Search = () => (
  <div id="opened" style={{ position: "fixed", inset: 0, background: "#fff" }}>
    <input placeholder="请输入品牌、商品名称" />
    {["轮胎", "机油", "洗车", "行车记录仪"].map((word) => (
      <span key={word} style={{ padding: 8 }}>
        {word}
      </span>
    ))}
  </div>
);

/**
 * The same measures as the row in bench/list.tsx, so that both lists lay out alike.
 */
const row: CSSProperties = { display: "flex", alignItems: "center", height: 88, padding: "0 14px", gap: 12 };

/**
 * Puts all 1,000 rows into the document at once, 88,000 px of content within one scrolling
 * element.
 */
const LongList = () => (
  <div id="list" style={{ height: "100vh", overflow: "auto" }}>
    {rows.map(({ id, title, note, picture }: Row) => (
      <div key={id} style={row}>
        <img src={picture} alt="" style={{ width: 64, height: 64 }} />
        <div style={{ flex: 1 }}>
          <div style={{ fontSize: 15 }}>{title}</div>
          <div style={{ fontSize: 12, color: "#999" }}>{note}</div>
        </div>
      </div>
    ))}
  </div>
);

function Plain() {
  const [opened, setOpened] = useState(false);
  // Read while drawing, with no listener: a later change of the hash alone redraws nothing.
  if (location.hash === "#list") return <LongList />;
  return (
    <>
      <Home open={() => setOpened(true)} />
      {opened && <Search />}
    </>
  );
}

const place = document.getElementById("root");
if (place) createRoot(place).render(<Plain />);
