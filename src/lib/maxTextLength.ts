/** In characters: the app lets members type no more and sends no more, and the server takes no more. */
export const MAX_TEXT_LENGTH = {
  /** Nobody looks for more, and a whole file pasted by accident would hold up the page. */
  search: 1000,
  aiCoachQuestion: 2000,
  checkInNote: 280,
  setNote: 280,
  activityNotes: 500,
  practiceNote: 200,
  medicineName: 120,
  /** What was eaten, in the member's own words, which the server turns into figures. */
  mealDescription: 1000,
  /** The whole data URL. */
  mealPhoto: 1_500_000,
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
  /** As another app on the phone calls it. */
  syncedWorkoutTitle: 80,
  syncError: 300,
} as const;
