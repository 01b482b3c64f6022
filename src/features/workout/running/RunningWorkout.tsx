import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { DEFAULT_REST_SECONDS } from '../../../lib/training/defaultRest';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { NextFrame } from '../../../ui/screen/NextFrame';
import { SafeArea } from '../../../ui/screen/SafeArea';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useLatestCallback } from '../../../ui/useLatestCallback';
import { useListChanges } from '../changes/useListChanges';
import type { OpenSheet } from '../openSheet';
import { useSteadyRow } from '../place/useSteadyRow';
import { useWorkoutMoves } from '../place/useWorkoutMoves';
import { useWorkoutPlace } from '../place/useWorkoutPlace';
import { followingExercise } from '../place/workoutPlace';
import { EquipmentModeNote } from '../preview/EquipmentModeNote';
import { type SetEntry, withOneMoreSet } from '../sets/setEntry';
import { setTable } from '../sets/setTable';
import { WarmUpBanner, WarmUpOffer } from '../sets/WarmUps';
import { groupMembers, supersetLabel } from '../supersets';
import { ActiveExerciseCard } from './ActiveExerciseCard';
import { ActiveWorkoutFooter } from './ActiveWorkoutFooter';
import { ActiveWorkoutHeader } from './ActiveWorkoutHeader';
import { useWorkoutCues } from './cues/useWorkoutCues';
import { useWorkoutEnding } from './ending/useWorkoutEnding';
import { LighterWeekNote } from './LighterWeekNote';
import { SupersetOrder, SupersetPill } from './SupersetLines';
import { useWorkoutClock } from './time/useWorkoutClock';
import { useRunningSession } from './useRunningSession';
import { useSetLogging } from './useSetLogging';
import { WorkoutFoot } from './WorkoutFoot';
import { WorkoutSheets } from './WorkoutSheets';

type RunningWorkoutProps = {
  workout: WorkoutDetail;
  sessionId: string;
  navigation: NativeStackNavigationProp<TrainRoutes, 'ActiveWorkout'>;
};

/** A workout that is being done, set by set. */
export function RunningWorkout({ workout, sessionId, navigation }: RunningWorkoutProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const defaultRest = useWorkoutSettings().data?.restTimerSeconds ?? DEFAULT_REST_SECONDS;
  const running = useRunningSession(workout, sessionId);
  const { session, exercises, sets, previousSets, records } = running;
  const { place, setPlace, isSettled, isResumed } = useWorkoutPlace(running);
  const { workoutClock, isPaused, togglePause } = useWorkoutClock(session?.startedAt);
  const [openSheet, setOpenSheet] = useState<OpenSheet | null>(null);

  const { index, entry } = place;
  const item = exercises[index];
  const view = useMemo(
    () => (item ? setTable(item, sets, previousSets, entry, records) : null),
    [item, sets, previousSets, entry, records],
  );
  const restSeconds = item?.restSeconds ?? defaultRest;
  const hasSetsToDo = view !== null && view.setsToDo > 0;
  const isLast = index === exercises.length - 1;
  const steady = useSteadyRow(`${index}/${entry.warmUpBaseKg}`);

  const moves = useWorkoutMoves({ sessionId, exercises, place, setPlace });
  const log = useSetLogging({ sessionId, exercises, sets, view, place, setPlace });
  const list = useListChanges(sessionId);
  const ending = useWorkoutEnding({ workout, sessionId, navigation });
  const cues = useWorkoutCues({
    workoutName: workout.name,
    item: isSettled ? item : undefined,
    view,
    following: hasSetsToDo ? undefined : followingExercise(exercises, sets, index),
  });

  const change = (changed: SetEntry) => setPlace((current) => ({ ...current, entry: changed }));
  const open = (sheet: OpenSheet) => {
    // While it isn't known where the member goes on, the sheet would turn into that of another exercise.
    if (isSettled) setOpenSheet(sheet);
  };
  const openLogged = useLatestCallback((id: string) => {
    const set = sets.find((logged) => logged.id === id);
    if (set) open({ kind: 'loggedSet', set });
  });
  const jump = useLatestCallback(moves.jumpTo);
  const editRow = useLatestCallback((warmUp?: number) => open({ kind: 'nextSet', warmUp }));
  const logRow = useLatestCallback((warmUp?: number) => {
    steady.keep();
    log(warmUp);
  });
  const addSet = useLatestCallback(() => {
    if (item && view) change(withOneMoreSet(entry, item.targetSets, view.setsDone));
  });
  const openTutorial = useLatestCallback(() => {
    if (item) navigation.navigate('ExerciseDetail', { exerciseId: item.exercise.id });
  });

  const openMenu = useLatestCallback(() => open({ kind: 'menu' }));
  const openSafety = useLatestCallback(() => {
    const pauses = isSettled && workoutClock !== null && !isPaused;
    if (pauses) togglePause();
    open({ kind: 'safety', pauses });
  });
  const closeSheet = () => {
    if (openSheet?.kind === 'safety' && openSheet.pauses) togglePause();
    // An answer to one sheet may come when the member has long opened another.
    setOpenSheet((current) => (current === openSheet ? null : current));
  };

  const next = useLatestCallback(() => {
    if (isLast) ending.finish();
    else moves.advance();
  });
  const changeRest = useLatestCallback(cues.onRestChange);
  const dismissRest = useLatestCallback(() => {
    setPlace((current) => ({ ...current, rest: null }));
  });
  const finishNow = useLatestCallback(() => {
    if (isLast && !hasSetsToDo) ending.finish();
    else ending.askToFinish();
  });

  return (
    <EarlyTapGuard style={screenFrame.room}>
      <SafeArea edges={['top', 'bottom']} style={screenFrame.screen}>
        <ActiveWorkoutHeader
          workoutName={workout.name}
          sessionId={sessionId}
          number={index + 1}
          total={exercises.length}
          item={item}
          workoutClock={workoutClock}
          isPaused={isPaused}
          isResumed={isResumed}
          isFinishing={ending.isFinishing}
          onTogglePause={togglePause}
          onFinish={finishNow}
        />
        <View ref={steady.frame} onLayout={steady.onLayout} style={screenFrame.room}>
          <NextFrame>
            <ScrollView ref={steady.scroll} style={steady.scrollStyle}>
              <View
                ref={steady.content}
                onLayout={steady.onContentLayout}
                style={[screenFrame.column, screenFrame.body]}
              >
                <View>
                  <Text style={styles.note}>
                    {translate(
                      view?.hasPrevious
                        ? 'ui.train.activeWorkout.hintPrefilled'
                        : 'ui.train.activeWorkout.hint',
                    )}
                  </Text>
                  <View onLayout={steady.onLateLayout}>
                    <LighterWeekNote workoutId={workout.id} sessionId={sessionId} style={styles.advice} />
                    <EquipmentModeNote style={styles.advice} />
                  </View>
                </View>
                {item && view && (
                  <>
                    <WarmUpBanner entry={entry} onChange={change} />
                    <SupersetPill exercises={exercises} index={index} />
                    <ActiveExerciseCard
                      item={item}
                      view={view}
                      entry={entry}
                      supersetLabel={
                        groupMembers(exercises, index).length > 1 ? supersetLabel(exercises, index) : null
                      }
                      restSeconds={restSeconds}
                      canLog={isSettled && !isPaused && session !== undefined}
                      nextRow={steady.row}
                      onOpenLogged={openLogged}
                      onEdit={editRow}
                      onLog={logRow}
                      onAddSet={addSet}
                      onMenu={openMenu}
                      onTutorial={openTutorial}
                    />
                    <SupersetOrder exercises={exercises} index={index} defaultRest={defaultRest} />
                    <WarmUpOffer item={item} view={view} entry={entry} onChange={change} />
                  </>
                )}
                <WorkoutFoot
                  exercises={exercises}
                  activeIndex={index}
                  setLogs={sets}
                  previousLogs={previousSets}
                  defaultRest={defaultRest}
                  disabled={!isSettled}
                  onJump={jump}
                  item={item}
                  isChanging={list.isChanging}
                  onAdd={() => setOpenSheet({ kind: 'add' })}
                  isDiscarding={ending.isDiscarding}
                  onDiscard={ending.askToDiscard}
                />
              </View>
            </ScrollView>
          </NextFrame>
        </View>
        <ActiveWorkoutFooter
          rest={place.rest}
          restSeconds={restSeconds}
          onRestChange={changeRest}
          onRestDismissed={dismissRest}
          isLast={isLast}
          hasSetsToDo={hasSetsToDo}
          isFinishing={ending.isFinishing}
          disabled={isPaused || !isSettled}
          onNext={next}
          onTrouble={item && openSafety}
        />
        <WorkoutSheets
          open={openSheet}
          onOpen={setOpenSheet}
          onClose={closeSheet}
          workoutId={workout.id}
          sessionId={sessionId}
          navigation={navigation}
          exercises={exercises}
          item={item}
          view={view}
          place={place}
          setPlace={setPlace}
          list={list}
          defaultRest={defaultRest}
          onNext={next}
        />
      </SafeArea>
    </EarlyTapGuard>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    advice: { marginTop: spacing.md },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
