import { ALLERGENS } from '../../../../src/lib/account/assessmentOptions';
import type { Asker } from '../../asker';
import { type Saying, say } from '../../say';
import { knowsAllLeftOut } from './leftOut';
import { suitedFoods } from './suitedFoods';

const TELLS_OF_ALLERGY = /allerg|alerg|intoleran|celiac|coeliac/i;
/** What is named here is in none of the foods below. */
const NOT_IN_THEM =
  /milk|doodh|dudh|dairy|lactose|curd|dahi|paneer|egg|\band[ae]|nuts?\b|m[ou]+ngfali|kaju|cashew|badam|almond|soy|wheat|gluten|celiac|coeliac|gehu|\btil\b|sesame|prawn|shrimp|crab|fish|mushroom/i;
/** Who reacts to one of these may react to more of them. */
const PERHAPS_IN_THEM =
  /\b(?:da+l|lentil|pulse|legume|besan|sattu|chan+a|chole|chick|gram|bean|rajma|moong\b|mung|urad|masoor|toor|arhar|peas?\b|matar|fruit|banana|kela|kiwi|mango|apple|rice|chawal|swe+ll|swollen|lips|throat|breath|saans|vomit|rash|itch|hives|khujli)/i;

/** Something to eat for whoever tells of a common allergy. The sentence says what isn't in it, so that they can judge it themselves. */
export const withoutAllergens = (asker: Asker): Saying | undefined => {
  const { text } = asker.question;
  if (!TELLS_OF_ALLERGY.test(text) || !NOT_IN_THEM.test(text) || PERHAPS_IN_THEM.test(text)) return undefined;
  if (!knowsAllLeftOut(text)) return undefined;
  const eater = { diet: 'Jain', allergies: ALLERGENS } as const;
  const foods = suitedFoods(
    { ...asker, eater },
    { moongDal: 'moong dal with rice', boiledChana: 'boiled chana', banana: 'fruit' },
  );
  return say`Leave out what you are allergic to and all that is made of it, and read the label for traces. Without milk, eggs, nuts, soya, wheat, sesame and fish are, for example, ${foods}.`;
};
