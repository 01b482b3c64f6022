import { fittingArticles } from '../articleSearch';

/** Nobody reads tickets here: says so, and names what may help all the same. */
export const automaticAnswer = (question: string) => {
  const titles = fittingArticles(question).map(({ title }) => `• ${title}`);
  return [
    "This is an automatic answer: nobody reads tickets on this server, so don't wait for a person.",
    titles.length
      ? `These articles under Help & Support may answer your question:\n${titles.join('\n')}`
      : 'You can search all help articles under Help & Support.',
  ].join('\n\n');
};
