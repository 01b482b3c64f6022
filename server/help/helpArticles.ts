import * as v from 'valibot';
import type { GrievanceOfficer, HelpArticle, HelpCategory } from '../../src/api/help/helpArticles';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { HELP_CATEGORIES, helpArticleList } from '../content/helpArticleList';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { memberCalendar } from '../frame/memberCalendar';
import { text } from '../frame/schemas';
import { articlesOf, searchArticles } from './articleSearch';

const search = text(MAX_TEXT_LENGTH.search);
const asked = v.object({ search: v.optional(search), category: v.optional(text(100)) });

export const helpArticles = area('/help', ({ get, member, settings }) => {
  get('/categories', () => ({
    categories: HELP_CATEGORIES.map(
      ({ key, label, articles }): HelpCategory => ({ key, label, articleCount: articles.length }),
    ),
  }));

  get('/articles', { query: asked }, ({ query: { search, category } }) => {
    if (search !== undefined) return { items: searchArticles(search) };
    const keys = category === undefined ? HELP_CATEGORIES.map(({ key }) => key) : [category];
    return { items: keys.flatMap(articlesOf) };
  });

  get('/articles/:slug', ({ params }): HelpArticle => {
    const article = helpArticleList.find(({ slug }) => slug === params.slug);
    if (!article) throw notFound("We couldn't find that article.");
    const { title, categoryLabel, body, updatedOn } = article;
    return { title, categoryLabel, body, updatedAt: memberCalendar(member()).noonOf(updatedOn) };
  });

  get('/grievance-officer', (): GrievanceOfficer => settings.grievanceOfficer);
});
