import { failureOf, type Load, type LoadFailure } from "@platform/Load";
import { Component, type ReactNode } from "react";
import { LoadingPage } from "./LoadingPage";
import { NetFailure } from "./NetFailure";

interface LoadedProps<T> {
  from: Load<T>;
  children: (data: T) => ReactNode;
}

interface State {
  /** The data could not be drawn: a field deep in it has another shape. */
  broken: LoadFailure | undefined;
}

/** What a screen shows of its data, or what stands in for that. It belongs under the title bar. */
export class Loaded<T> extends Component<LoadedProps<T>, State> {
  override state: State = { broken: undefined };
  private drawn: T | undefined;

  static getDerivedStateFromError = (error: unknown): State => ({ broken: failureOf(error) });

  override componentDidUpdate() {
    if (this.state.broken && this.props.from.data !== this.drawn) this.setState({ broken: undefined });
  }

  override render() {
    const { from, children } = this.props;
    const failure = this.state.broken ?? (from.data === undefined ? from.failure : undefined);
    if (!this.state.broken) this.drawn = from.data;
    if (failure) return <NetFailure cause={failure.message} onReload={from.restart} />;
    return from.data === undefined ? <LoadingPage /> : <Drawn data={from.data}>{children}</Drawn>;
  }
}

const Drawn = <T,>({ data, children }: { data: T; children: (data: T) => ReactNode }) => children(data);
