/*
 * Gathers the help texts of seven modules into six categories and flattens them into one list, in
 * which each article carries the key and label of its category. All of it is worked out once, when
 * the module loads, and the list keeps the order of the categories and of the articles in them.
 */
import { account } from './help/account';
import type { HelpArticleText } from './help/article';
import { coaches } from './help/coaches';
import { food } from './help/food';
import { health } from './help/health';
import { privacy } from './help/privacy';
import { reminders } from './help/reminders';
import { workouts } from './help/workouts';

type Category = { key: string; label: string; articles: HelpArticleText[] };

/** In the order in which members see them. */
export const HELP_CATEGORIES: Category[] = [
  { key: 'account', label: 'Login and account', articles: account },
  { key: 'privacy', label: 'Privacy and your data', articles: privacy },
  { key: 'workouts', label: 'Workouts', articles: workouts },
  { key: 'food', label: 'Food', articles: food },
  { key: 'health', label: 'Health, watches and reminders', articles: [...health, ...reminders] },
  { key: 'coaches', label: 'Coaches and payments', articles: coaches },
];

/**
 * Fields after the spread win, so the trimmed body replaces the raw one. An article from reminders
 * gets the category 'health', because that category joins two modules.
 */
export const helpArticleList = HELP_CATEGORIES.flatMap(({ key, label, articles }) =>
  articles.map((article) => ({ ...article, body: article.body.trim(), category: key, categoryLabel: label })),
);
