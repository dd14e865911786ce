/** Guards what a second tap must not start again: while `act` is at work, another call does nothing and gives nothing. */
export function oneAtATime<Given extends unknown[], Result>(
  act: (...given: Given) => Promise<Result>,
): (...given: Given) => Promise<Result | undefined> {
  let atWork = false;
  return async (...given) => {
    if (atWork) return undefined;
    atWork = true;
    try {
      return await act(...given);
    } finally {
      atWork = false;
    }
  };
}
