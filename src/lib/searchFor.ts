/** Nobody types the hyphen of "Pull-Up" or the apostrophe of "Child's Pose". */
const spoken = (text: string) => text.toLowerCase().replace(/['’-]/g, '');

const singular = (word: string) => word.replace(/(?<=ch|sh|o)es$|(?<=..)s$/, '');

/** Gives what tells whether some texts together have each word that a member typed, be it one squat or "squats". */
export const searchFor = (search: string) => {
  const wanted = search
    .split(/[\s-]+/)
    .map(spoken)
    .map((word) => [word, `${singular(word)} `]);
  return (...texts: readonly string[]): boolean => {
    const text = `${spoken(texts.join(' '))} `;
    return wanted.every((forms) => forms.some((form) => text.includes(form)));
  };
};
