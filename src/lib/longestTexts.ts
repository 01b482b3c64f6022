/** How many characters members can write: the app lets them type no more, and the server takes no more. */
export const LONGEST = {
  aiCoachQuestion: 2000,
  checkInNote: 280,
  /** What was eaten, in the member's own words, which the server turns into figures. */
  mealDescription: 1000,
  /** To one professional, and to whoever finds one for the member. */
  requestNote: 300,
  matchNote: 1000,
  ratingComment: 1000,
  /** Of an answer, a message or a professional. */
  reportDetails: 1000,
  routineName: 100,
  routineNotes: 500,
  ticketSubject: 140,
  ticketMessage: 4000,
} as const;
