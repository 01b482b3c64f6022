import { activeLanguage, type LanguageCode, translate } from '../../../../i18n/translate';
import { createSerialQueue } from '../../../../lib/createSerialQueue';
import { formatTimeOfDay } from '../../../../lib/dates/clockTimes';
import { clock } from '../../../../platform/clock';
import { type LocalNotification, notifications } from '../../../../platform/notifications';

export const WORKOUT_LIVE_KIND = 'workout-live';

/** Of a notification that arrives while the app is open. The workout's own changes at every set. */
export const ringsOrShakes = (data: unknown): boolean => Object(data).kind !== WORKOUT_LIVE_KIND;

export type LiveWorkoutNotification = {
  workoutName: string;
  exerciseName: string;
  /** Where the member stands in the exercise's sets. */
  setLine: string;
  /** What comes next. */
  nextLine: string;
  /** Epoch milliseconds; null while no rest runs. */
  restEndsAt: number | null;
};

const LIVE_ID = 'quvera-workout-live';
const REST_OVER_ID = 'quvera-rest-over';
const LIVE_CHANNEL = 'workout-live';
const ALERT_CHANNEL = 'workout-alerts';
const SILENT_ALERT_CHANNEL = 'workout-alerts-silent';
const VIBRATION = [0, 300, 150, 300];

export const liveWorkoutText = (
  { workoutName, exerciseName, setLine, nextLine, restEndsAt }: LiveWorkoutNotification,
  timeText: (moment: number) => string = formatTimeOfDay,
): Pick<LocalNotification, 'title' | 'body'> => ({
  title: workoutName,
  body: restEndsAt
    ? translate('ui.lib.workoutNotification.restUntilBody', {
        time: timeText(restEndsAt),
        exercise: exerciseName,
        setLine,
        nextLine,
      })
    : `${exerciseName}\n${setLine} · ${nextLine}`,
});

/** The language of their names, which the phone's settings show. */
let channelsIn: LanguageCode | undefined;

const prepareChannels = async () => {
  const language = activeLanguage();
  if (channelsIn === language) return;
  try {
    await notifications.setChannel({
      id: LIVE_CHANNEL,
      name: translate('ui.lib.workoutNotification.liveChannelName'),
      importance: 'low',
      noBadge: true,
    });
    const alerts = translate('ui.lib.workoutNotification.alertChannelName');
    await notifications.setChannel({
      id: ALERT_CHANNEL,
      name: alerts,
      importance: 'high',
      vibration: VIBRATION,
    });
    await notifications.setChannel({
      id: SILENT_ALERT_CHANNEL,
      name: `${alerts} · ${translate('ui.more.medicationForm.vibrationTitle')}`,
      importance: 'high',
      isSilent: true,
      vibration: VIBRATION,
    });
    channelsIn = language;
  } catch {
    // The next notification tries again; this one may still get through.
  }
};

const queue = createSerialQueue();

/**
 * One after the other, as the workout asked: were a notification still on its way to the phone when the
 * workout ends, it would appear after its removal and stay. The workout goes on without what fails.
 */
const enqueue = (step: () => Promise<void>): Promise<void> => queue(step).catch(() => {});

const ifPermitted = (post: () => Promise<void>) =>
  enqueue(async () => {
    if ((await notifications.permission()) !== 'granted') return;
    await prepareChannels();
    await post();
  });

export const showWorkoutNotification = (workout: LiveWorkoutNotification) =>
  ifPermitted(() =>
    notifications.show({
      ...liveWorkoutText(workout),
      id: LIVE_ID,
      channel: LIVE_CHANNEL,
      data: { kind: WORKOUT_LIVE_KIND },
      sound: false,
      ongoing: true,
    }),
  );

/** Takes the place of the alert of an earlier rest. Without its sound the phone still shakes. */
export const scheduleRestOver = (
  endsAt: number,
  exerciseName: string,
  nextLine: string,
  { sound }: { sound: boolean },
) =>
  ifPermitted(async () => {
    await notifications.cancel(REST_OVER_ID);
    const seconds = Math.max(1, Math.round((endsAt - clock.now().getTime()) / 1000));
    await notifications.schedule(
      {
        id: REST_OVER_ID,
        channel: sound ? ALERT_CHANNEL : SILENT_ALERT_CHANNEL,
        title: translate('ui.lib.workoutNotification.restOverTitle'),
        body: `${exerciseName} · ${nextLine}`,
        data: { kind: 'rest-over' },
        sound,
        vibration: VIBRATION,
      },
      seconds,
    );
  });

export const cancelRestOver = () => enqueue(() => notifications.cancel(REST_OVER_ID));

/** Also at each start of the app: Android may have ended it in the middle of a workout. */
export const removeLiveNotification = () => enqueue(() => notifications.remove(LIVE_ID));

export const clearWorkoutNotification = () => {
  cancelRestOver();
  return removeLiveNotification();
};
