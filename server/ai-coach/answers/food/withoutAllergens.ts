import { ALLERGENS } from '../../../../src/lib/account/assessmentOptions';
import type { Asker } from '../../asker';
import { type Saying, say } from '../../say';
import { suitedFoods } from './suitedFoods';

const TELLS_OF_ALLERGY = /allerg|alerg|intoleran|celiac|coeliac/i;
/** Who reacts to one of them may react to others, and to what else is told there is no end. */
const REACTS_TO_MORE =
  /\b(?:da+l|lentil|pulse|legume|chan+a|chick|gram|bean|rajma|moong|mung|peas?\b|matar|fruit|banana|kela|rice|chawal|potato|aloo|swe+ll|swollen|lips|throat|breath|saans|vomit|rash|itch|hives|khujli)/i;

/**
 * Something to eat for whoever tells of an allergy. The sentence names what isn't in it, and so holds even where the word for
 * what they can't have is misspelt.
 */
export const withoutAllergens = (asker: Asker): Saying | undefined => {
  const { text } = asker.question;
  if (!TELLS_OF_ALLERGY.test(text) || REACTS_TO_MORE.test(text)) return undefined;
  const eater = { diet: 'Jain', allergies: ALLERGENS } as const;
  const foods = suitedFoods(
    { ...asker, eater },
    { moongDal: 'moong dal with rice', rajma: 'rajma', boiledChana: 'boiled chana', banana: 'fruit' },
  );
  return say`Without milk, eggs, nuts, soya, wheat, sesame and fish are, for example, ${foods}. Leave out whatever else you react to, and read the label for traces.`;
};
