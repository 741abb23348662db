export type InTurn = <T>(work: () => Promise<T>) => Promise<T>;

/** Makes a queue: each piece of work begins when the one given before it has ended, well or badly. */
export function inTurn(): InTurn {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const turn = last.then(work);
    last = turn.catch(() => {});
    return turn;
  };
}
