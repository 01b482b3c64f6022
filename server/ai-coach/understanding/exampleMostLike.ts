import { featureVectorOf } from './learn';
import type { Meaning } from './meaning';
import { loadTrainedModel } from './trainedModel';
import type { Vector } from './weights';

const likeness = (one: Vector, other: Vector) =>
  one.places.reduce((sum, place, part) => {
    const there = other.places.indexOf(place);
    return there < 0 ? sum : sum + one.sizes[part]! * other.sizes[there]!;
  }, 0);

/** How to ask about something, in words as like those of the text as possible. */
export const exampleMostLike = (text: string, meaning: Meaning) => {
  const model = loadTrainedModel();
  const asked = featureVectorOf(text, model);
  return model.askedPlainly
    .get(meaning)!
    .map((example) => ({ example, like: likeness(asked, featureVectorOf(example, model)) }))
    .reduce((best, each) => (each.like > best.like ? each : best)).example;
};
