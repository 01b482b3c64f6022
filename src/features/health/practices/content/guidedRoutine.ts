/** One timed part of a routine. Its texts are in the language of the moment they are read. */
export type GuidedStep = {
  readonly title: string;
  readonly summary: string;
  readonly instruction: string;
  readonly easier?: string;
  readonly note?: string;
  seconds: number;
};

export type StepExtra = { easier?: true; bothSides?: true };

export const guidedStep = (
  seconds: number,
  { easier, bothSides }: StepExtra,
  texts: Record<'title' | 'summary' | 'instruction' | 'easier' | 'bothSides', () => string>,
): GuidedStep => ({
  seconds,
  get title() {
    return texts.title();
  },
  get summary() {
    return texts.summary();
  },
  get instruction() {
    return texts.instruction();
  },
  get easier() {
    return easier && texts.easier();
  },
  get note() {
    return bothSides && texts.bothSides();
  },
});

export type GuidedRoutine = {
  id: string;
  kind: 'yoga' | 'mobility' | 'mindful';
  category: 'Yoga' | 'Mobility' | 'Breathing';
  /** English in every language. */
  loggedAs: string;
  readonly title: string;
  logType: 'yoga' | 'mobility' | 'mindfulness';
  steps: GuidedStep[];
  readonly meta: string;
  readonly overviewLabel: string;
  readonly level: string;
  readonly pace: string;
  readonly description: string;
  readonly needs: string;
  readonly safetyTitle: string;
  readonly safetyBody: string;
};

export const routineSeconds = ({ steps }: Pick<GuidedRoutine, 'steps'>) =>
  steps.reduce((sum, { seconds }) => sum + seconds, 0);

export const wholeMinutes = (seconds: number) => Math.round(seconds / 60);
