import type { LearnArticle } from '../../../src/api/help/learnArticles';

/** How long it takes to read is worked out. Nobody has reviewed any of them yet. */
export type LearnArticleText = Pick<LearnArticle, 'title' | 'summary' | 'audience' | 'body'> & {
  /** Links name it: it never changes. */
  slug: string;
};
