import type { LearnArticleSummary } from '../../../api/help/learnArticles';

/** With the credentials, where the server names them. */
export const reviewerOf = ({
  name,
  credentials,
}: Pick<NonNullable<LearnArticleSummary['reviewedBy']>, 'name' | 'credentials'>) =>
  credentials ? `${name}, ${credentials}` : name;
