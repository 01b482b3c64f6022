/** How many letters must be added, left out or changed to make one word of the other. */
export const editDistance = (one: string, other: string) => {
  let above = Array.from({ length: other.length + 1 }, (_, at) => at);
  for (const [row, letter] of [...one].entries()) {
    const steps = [row + 1];
    for (const [at, next] of [...other].entries()) {
      steps.push(Math.min(steps[at]! + 1, above[at + 1]! + 1, above[at]! + (letter === next ? 0 : 1)));
    }
    above = steps;
  }
  return above.at(-1)!;
};
