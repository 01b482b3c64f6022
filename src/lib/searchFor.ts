/** Nobody types the hyphen of "Pull-Up". */
const spoken = (text: string) =>
  text
    .toLowerCase()
    .replace(/[\s-]+/g, ' ')
    .trim();

/** Gives what tells whether one of some texts has the words that a member typed. */
export const searchFor = (search: string) => {
  const wanted = spoken(search);
  return (...texts: readonly string[]): boolean => texts.some((text) => spoken(text).includes(wanted));
};
