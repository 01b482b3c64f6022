type Day = { workoutId: string | null; done: boolean; isToday: boolean };

/** The day of a week on which a workout is still to do. */
export const dayOfWorkout = <Each extends Day>(days: readonly Each[], workoutId: string | undefined) =>
  days.find((day) => !day.done && day.workoutId === workoutId);

/** Whether a day of the week is over: the weekday of what was missed on it would read like the next one. */
export const hasGoneBy = <Each extends Day>(days: readonly Each[], day: Each) =>
  days.indexOf(day) < days.findIndex(({ isToday }) => isToday);
