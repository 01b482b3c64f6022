import { helpArticleList } from '../../../content/helpArticleList';
import { fittingArticles } from '../../../help/articleSearch';
import type { Answer } from '../../asker';
import { fact, plain, say } from '../../say';

const MOST_STEPS = 4;

/** "1. Open this. 2. Tap that.", or else how the article begins. */
const beginningOf = (slug: string) => {
  const body = helpArticleList.find((article) => article.slug === slug)?.body.trim() ?? '';
  const steps = body.match(/^\d\. .*$/gm) ?? body.split('\n').slice(0, 1);
  return steps.slice(0, MOST_STEPS).join(' ');
};

export const appHelp: Answer = ({ question }) => {
  const [article] = fittingArticles(question.text);
  return article
    ? say`${plain(beginningOf(article.slug))} The help under More tells the rest: "${fact('help_article', 'Help article', article.title)}".`
    : say`I can't help with the app itself. The help under More tells how things work, and there you can also write to our team.`;
};

export const clearChat: Answer = () =>
  say`Tap the gear at the top of this page, and then "Clear conversation". That deletes your messages and mine, and nothing else.`;

export const changeGoal: Answer = () =>
  say`Open "More", tap your picture and then "My Goals". Your plan and your targets follow your goals. I can't change them from here.`;

export const logIt: Answer = () =>
  say`I can't log or change anything for you. Meals and water are logged under Food, a workout under Workouts, sleep under Recovery, and your weight under More, in Progress.`;

export const humanCoach: Answer = () =>
  say`There are fitness and nutrition professionals to talk to: open "More" and tap "My Professionals". You pay for a session only once they have accepted and you have booked it.`;

export const forOthers: Answer = () =>
  say`I only know what you have told and logged here, so I can't advise anybody else: what suits you may not suit them. They can have the app for themselves, with a plan of their own. With an illness or pain, they should ask a doctor first.`;
