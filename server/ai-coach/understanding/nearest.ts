import type { TrainedModel } from './learn';
import { listAt } from './lists';
import type { Vector } from './weights';

/** Of all examples, only so many that are most like the text vote for what they mean. */
const VOTERS = 20;
/** Each vote counts as much as its example is like the text, to this power: a single close one outweighs many distant ones. */
const CLOSENESS = 3;

/** How likely each meaning is by the examples most like a text. */
export const nearest = ({ meanings, meant, scales, sharedBy }: TrainedModel, { places, sizes }: Vector) => {
  const likeness = new Float32Array(meant.length);
  for (const [part, place] of places.entries()) {
    const size = sizes[part]! ** 2;
    for (const example of listAt(sharedBy, place)) likeness[example]! += size * scales[example]!;
  }
  /** The least first, so that it makes room for the next one. */
  const closest = new Float32Array(VOTERS);
  for (const like of likeness) {
    if (like <= closest[0]!) continue;
    closest[0] = like;
    closest.sort();
  }
  const votes = new Float64Array(meanings.length);
  for (let example = 0; example < likeness.length; example += 1) {
    const like = likeness[example]!;
    if (like && like >= closest[0]!) votes[meant[example]!]! += like ** CLOSENESS;
  }
  const total = votes.reduce((sum, vote) => sum + vote) || 1;
  return votes.map((vote) => vote / total);
};
