export type HelpArticleText = {
  /** Links and tickets name it: it never changes. */
  slug: string;
  title: string;
  /** What members call it who don't know our words for it. They find it by these as by its title. */
  words?: string;
  /** The date of the last change that a reader would notice. */
  updatedOn: string;
  /** Plain text. What the member taps is written as it stands on the screen. */
  body: string;
};
