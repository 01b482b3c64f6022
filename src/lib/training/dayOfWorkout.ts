type Day = { workoutId: string | null; done: boolean; isToday: boolean };

/** The day of a week on which a workout is still to do. Once that has gone by, its weekday would read like the next one. */
export const dayOfWorkout = <Each extends Day>(days: readonly Each[], workoutId: string | undefined) => {
  const index = days.findIndex((day) => !day.done && day.workoutId === workoutId);
  const day = days[index];
  return day && { ...day, hasGoneBy: index < days.findIndex(({ isToday }) => isToday) };
};
