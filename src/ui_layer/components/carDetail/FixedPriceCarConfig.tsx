import {
  type CarHighlights,
  type CarParamTable,
  getCarHighlights,
  getCarParams,
  type ParamTabCar,
} from "@app/services/carDetail/carParams";
import { LoadingPage } from "@components/states/LoadingPage";
import { NetFailure } from "@components/states/NetFailure";
import { HelperUtils, LogErr } from "@globals";
import { Screen } from "@platform/Screen";
import { List, type Section } from "@platform/view/List";
import type { RefreshControl } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { createRef } from "react";
import { CarOverview, type CarOverviewInfo } from "./CarOverview";
import { NoParams, PARAM_ROW_HEIGHT, ParamHeader, ParamRow } from "./ParamParts";

export interface FixedPriceCarConfigProps {
  car?: ParamTabCar | undefined;
  carModelId?: string | number | undefined;
  /** Shows the model at a glance in place of its parameters. */
  carInfo?: CarOverviewInfo | undefined;
  refreshView?: RefreshControl | undefined;
}

interface CarParam {
  name: string;
  value: string;
}

interface State {
  params: NonNullable<CarParamTable["params"]>;
  sections: Section<CarParam>[];
  /** What the list shows while it has no rows. */
  standIn?: "loading" | "failed" | "noParams" | undefined;
  highlights: CarHighlights;
}

/** The tab "参数配置" of the new-car detail pages. It loads its car once. */
export class FixedPriceCarConfig extends Screen<FixedPriceCarConfigProps, State> {
  override state: State = { params: {}, sections: [], highlights: {} };
  private readonly list = createRef<List<CarParam>>();

  scrollToTop = (): void => this.list.current?.scrollTo(0);

  override componentDidMount() {
    this.loadHighlights();
    this.loadParams();
  }

  private async loadHighlights() {
    const modelId = this.props.carModelId || this.props.carInfo?.carModelId;
    if (!modelId) return;
    this.setState({ highlights: await this.latest("highlights", getCarHighlights(modelId)) });
  }

  private loadParams = async () => {
    const asked = getCarParams(this.props.car ?? SAMPLE_CAR, this.props.carModelId);
    if (!asked) return;
    this.setState({ standIn: "loading" });
    const answer = await this.latest("params", asked);
    if (!answer.success) return this.fail(answer.msg);
    try {
      const table = answer.data ?? {};
      const params = table.params ?? {};
      const standIn = Object.keys(table).length === 0 ? "noParams" : undefined;
      this.setState({ params, sections: sectionsOf(params), standIn });
    } catch (error) {
      LogErr("FixedPriceCarConfig", error);
      this.fail("网络异常");
    }
  };

  private fail(message: string | null | undefined) {
    this.setState({ standIn: "failed" });
    if (message) HelperUtils.alert(message);
  }

  private standIn() {
    switch (this.state.standIn) {
      case "loading":
        return <LoadingPage />;
      case "failed":
        return <NetFailure onReload={this.loadParams} />;
      case "noParams":
        return <NoParams />;
    }
  }

  override render() {
    const { carInfo, refreshView } = this.props;
    const { params, sections, highlights } = this.state;
    if (carInfo) return <CarOverview {...carInfo} highlights={highlights} />;
    return (
      <List
        ref={this.list}
        {...refreshView}
        sections={sections}
        stickyHeaders
        sectionHeader={({ key }) => <ParamHeader title={key} icon={params[key]?.iconUrl} />}
        rowKey={({ name }) => name}
        row={(param) => <ParamRow {...param} />}
        watch={[]}
        rowHeight={PARAM_ROW_HEIGHT}
        empty={this.standIn()}
        contentStyle={sections.length === 0 && look.whole}
      />
    );
  }
}

/** Shown by pages that name no car. */
const SAMPLE_CAR: ParamTabCar = { goodsId: "30101", merchantId: "5430000" };

const sectionsOf = (params: State["params"]): Section<CarParam>[] =>
  Object.entries(params).map(([key, { data }]) => ({
    key,
    items: Object.entries(data ?? {}).map(([name, value]) => ({ name, value: String(value ?? "") })),
  }));

const look = styles({ whole: { flexGrow: 1 } });
