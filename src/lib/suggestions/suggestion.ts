import type { TextKey } from '../../i18n/translate';

export type SuggestionKind = 'lighter_day' | 'light_week' | 'switch_program';

export const SUGGESTION_KIND_TITLE: Record<SuggestionKind, TextKey> = {
  lighter_day: 'ui.lib.dailySuggestions.lighterDayTitle',
  light_week: 'ui.lib.dailySuggestions.lightWeekKindTitle',
  switch_program: 'ui.lib.dailySuggestions.switchProgramKindTitle',
};

/** An idea for the day, in words that are ready to show. Nothing changes unless the member says yes. */
export type DailySuggestion = {
  /** The kind, a colon, and what tells it from others of its kind: a date, or the recommendation's id. */
  key: string;
  kind: SuggestionKind;
  title: string;
  why: string;
  details: { label: string; value: string }[];
  /** Of a switch: what the server waits for an answer to. */
  recommendationId?: string;
};
