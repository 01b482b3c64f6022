import * as v from 'valibot';
import type { LearnArticle, LearnArticleList } from '../../src/api/help/learnArticles';
import { LEARN_TOPICS } from '../../src/lib/help/learnTopics';
import { type ListedLearnArticle, learnArticleList } from '../content/learnArticleList';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';

const summaryOf = ({ slug, title, summary, topic, readMinutes }: ListedLearnArticle) => ({
  slug,
  title,
  summary,
  topic,
  readMinutes,
});

export const learnArticles = area('/learn/articles', ({ get }) => {
  get('/', { query: v.object({ topic: v.optional(v.picklist(LEARN_TOPICS)) }) }, ({ query }) => {
    const articles = learnArticleList.filter(({ topic }) => !query.topic || topic === query.topic);
    return {
      topics: LEARN_TOPICS.map((topic) => ({ topic })),
      articles: articles.map(summaryOf),
    } satisfies LearnArticleList;
  });

  get('/:slug', ({ params }): LearnArticle => {
    const article = learnArticleList.find(({ slug }) => slug === params.slug);
    if (!article) throw notFound("We couldn't find that article.");
    return article;
  });
});
