import { keyValueStore } from '../../../platform/keyValueStore';

/** They belong to the phone, whoever uses it. */
export const RECENT_SEARCHES_KEY = 'search.recent';
export const MAX_RECENT_SEARCHES = 8;
/** Fewer letters find nearly everything. */
export const FEWEST_LETTERS = 2;

export const isSearch = (text: string) => text.trim().length >= FEWEST_LETTERS;

/** With a search as the latest, which takes the place of the same one in other letters. */
export const withSearch = (recent: readonly string[], search: string): readonly string[] => {
  const text = search.trim();
  if (!isSearch(text)) return recent;
  const others = recent.filter((other) => other.toLowerCase() !== text.toLowerCase());
  return [text, ...others].slice(0, MAX_RECENT_SEARCHES);
};

export const readRecentSearches = async (): Promise<string[]> => {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(RECENT_SEARCHES_KEY)) ?? '[]');
    if (!Array.isArray(stored)) return [];
    return stored.filter((each) => typeof each === 'string').slice(0, MAX_RECENT_SEARCHES);
  } catch {
    return [];
  }
};

/** What can't be written is gone with the page, which nobody has to be told. */
export const writeRecentSearches = (recent: readonly string[]) =>
  (recent.length
    ? keyValueStore.set(RECENT_SEARCHES_KEY, JSON.stringify(recent))
    : keyValueStore.remove(RECENT_SEARCHES_KEY)
  ).catch(() => {});
