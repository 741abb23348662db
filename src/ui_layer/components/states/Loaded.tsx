import { TitleBar } from "@components/bars/TitleBar";
import { failureOf, type Load, type LoadFailure } from "@platform/Load";
import { Screen } from "@platform/Screen";
import type { ReactNode } from "react";
import { LoadingPage } from "./LoadingPage";
import { NetFailure } from "./NetFailure";

interface LoadedProps<T> {
  from: Load<T>;
  /** For content that brings its own title bar: what stands in for it gets a plain one. */
  title?: string;
  /** In place of the plain spinner, until the data has come. */
  waiting?: ReactNode;
  children: (data: T) => ReactNode;
}

interface State {
  /** The data could not be drawn: a field deep in it has another shape. */
  broken: LoadFailure | undefined;
}

/** What a screen shows of its data, or what stands in for that. It belongs under the title bar. */
export class Loaded<T> extends Screen<LoadedProps<T>, State> {
  override state: State = { broken: undefined };
  private drawn: T | undefined;

  static getDerivedStateFromError = (error: unknown): State => ({ broken: failureOf(error) });

  override componentDidUpdate() {
    if (this.state.broken && this.props.from.data !== this.drawn) this.setState({ broken: undefined });
  }

  override render() {
    const { from, title, waiting = <LoadingPage />, children } = this.props;
    const failure = this.state.broken ?? (from.data === undefined ? from.failure : undefined);
    if (!this.state.broken) this.drawn = from.data;
    from.isDrawn = from.data === undefined;
    if (!failure && from.data !== undefined) return <Drawn data={from.data}>{children}</Drawn>;
    return (
      <>
        {title !== undefined && <TitleBar title={title} />}
        {failure ? <NetFailure cause={failure.reason} onReload={from.restart} /> : waiting}
      </>
    );
  }
}

const Drawn = <T,>({ data, children }: { data: T; children: (data: T) => ReactNode }) => children(data);
