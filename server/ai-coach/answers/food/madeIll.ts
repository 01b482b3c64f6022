import type { Question } from '../../question';

const REACTS =
  /allerg|alerg|react|swell|swollen|\b(?:itch|rash|hives)|khujli|celiac|coeliac|intoleran|breath|(?<!sore )throat|tongue|puffy|to the toilet|saans phool|vomit|\bchok(?!ha|er|ar)/i;

/** What the body doesn't take belongs into the food preferences: a slip here could make somebody ill. */
export const tellsOfReaction = ({ text }: Question) => REACTS.test(text);
