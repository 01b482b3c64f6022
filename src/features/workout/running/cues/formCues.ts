const MAX_CUES = 6;

/** The first sentences of an exercise's instructions, short enough to be read between two repetitions. */
export const formCues = (instructions?: readonly string[] | null): string[] =>
  (instructions ?? [])
    .flatMap((text) => text.match(/[^.!?]+[.!?]?/g) ?? [])
    .map((sentence) => sentence.trim())
    // What is left of an abbreviation is no cue.
    .filter((sentence) => sentence.length > 2)
    .slice(0, MAX_CUES);
