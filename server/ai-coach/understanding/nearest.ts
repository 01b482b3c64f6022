import type { Learnt } from './learn';
import { listAt } from './lists';
import type { Vector } from './weights';

/** So many of the examples most like a text have a say, and the nearest the most. */
const HEARD = 20;
const NEARNESS = 3;

/** How much the examples most like a text speak for each meaning. */
export const nearest = ({ meanings, meant, lightness, sharedBy }: Learnt, { places, sizes }: Vector) => {
  const likeness = new Float32Array(meant.length);
  for (const [part, place] of places.entries()) {
    const size = sizes[part]! ** 2;
    // All texts weigh the same: what has more words has less of each.
    for (const example of listAt(sharedBy, place)) likeness[example]! += size * lightness[example]!;
  }
  const heard = new Float32Array(HEARD);
  for (const like of likeness) {
    if (like <= heard[0]!) continue;
    heard[0] = like;
    heard.sort();
  }
  const votes = new Float64Array(meanings.length);
  for (let example = 0; example < likeness.length; example += 1) {
    const like = likeness[example]!;
    if (like && like >= heard[0]!) votes[meant[example]!]! += like ** NEARNESS;
  }
  const total = votes.reduce((sum, vote) => sum + vote) || 1;
  return votes.map((vote) => vote / total);
};
