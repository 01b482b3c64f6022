import { helpArticleList } from '../../../content/helpArticleList';
import { fittingArticles } from '../../../help/articleSearch';
import type { AnswerHandler } from '../../asker';
import { fact, plainSaying, say } from '../../say';

const MOST_STEPS = 4;

/** "1. Open this. 2. Tap that.", or else how the article begins. */
const beginningOf = (slug: string) => {
  const body = helpArticleList.find((article) => article.slug === slug)?.body.trim() ?? '';
  const steps = body.match(/^\d\. .*$/gm) ?? body.split('\n').slice(0, 1);
  return steps.slice(0, MOST_STEPS).join(' ');
};

export const appHelp: AnswerHandler = ({ question }) => {
  const [article] = fittingArticles(question.text);
  return article
    ? say`${plainSaying(beginningOf(article.slug))} The help under More tells the rest: "${fact('help_article', 'Help article', article.title)}".`
    : say`I can't help with the app itself. The help under More tells how things work, and there you can also write to our team.`;
};

const ASKS_HOW =
  /\b(?:how (?:do|can|to)|where|can(?:not|['’]?t)? i|kaise|kaha|kahan|kidhar|app|button|page)\b/i;

/** For what isn't understood, but sounds like a question about the app. */
export const perhapsInTheHelp: AnswerHandler = ({ question }) => {
  const [article] = ASKS_HOW.test(question.text) ? fittingArticles(question.text) : [];
  return (
    article &&
    say`I'm not sure what you mean. Perhaps the help under More has it: "${fact('help_article', 'Help article', article.title)}".`
  );
};

export const humanCoach: AnswerHandler = () =>
  say`There are fitness and nutrition professionals to talk to: open "More" and tap "My Professionals". You pay for a session only once they have accepted and you have booked it.`;
