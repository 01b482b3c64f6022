import { useEffect, useRef, useState } from 'react';
import { translate } from '../../../../../i18n/translate';
import { sayAloud } from '../../../../../lib/sayAloud';
import { stopSpeech } from '../../../../../platform/speech';
import { BREATHING_PATTERNS, DEFAULT_BREATHING_MIN, type PhaseLabel } from '../../content/breathingPatterns';
import { createProgress, useEverySecond } from '../createProgress';
import { isWorthLogging, useLogMindfulness } from '../useLogMindfulness';
import { breatheOn, firstBreath } from './breathingProgress';

export const phaseText = (label: PhaseLabel) => translate(`ui.recover.guidedBreathing.phaseText${label}`);

/** One opening of the player: a pattern and a length, and any number of runs. */
export const useBreathing = (patternId: string | undefined, autoStart: boolean) => {
  const [chosenId, choosePattern] = useState(patternId);
  const [minutes, chooseMinutes] = useState(DEFAULT_BREATHING_MIN);
  const pattern = BREATHING_PATTERNS.find(({ id }) => id === chosenId) ?? BREATHING_PATTERNS[0];
  const { phases, loggedAs } = pattern;

  const [mode, setMode] = useState<'setup' | 'running' | 'done'>(autoStart ? 'running' : 'setup');
  const [progress] = useState(() => createProgress(firstBreath(phases)));
  const [paused, setPaused] = useState(false);
  const [voice, setVoice] = useState(false);
  const log = useLogMindfulness();
  const logged = useRef(false);
  useEffect(() => stopSpeech, []);

  const say = () => {
    const phase = phases[progress.now().idx];
    if (phase) sayAloud(phaseText(phase.label));
  };

  const finish = () => {
    setMode('done');
    if (logged.current) return;
    logged.current = true;
    log.send({ seconds: progress.now().elapsed, type: 'breathing', note: loggedAs });
  };

  useEverySecond(mode === 'running' && !paused, () => {
    const before = progress.now();
    const next = breatheOn(phases, before);
    progress.set(next);
    if (next.elapsed >= minutes * 60) finish();
    else if (next.idx !== before.idx && voice) say();
  });

  return {
    pattern,
    minutes,
    mode,
    progress,
    paused,
    voice,
    log,
    choosePattern,
    chooseMinutes,
    begin: () => {
      // All of it at once: an old time would end the new run as it begins, and log it again.
      const isNewPhase = progress.now().idx !== 0;
      progress.set(firstBreath(phases));
      if (voice && isNewPhase) say();
      logged.current = false;
      log.reset();
      setPaused(false);
      setMode('running');
    },
    togglePause: () => setPaused(!paused),
    toggleVoice: () => {
      if (!voice && !paused) say();
      setVoice(!voice);
    },
    /** Says whether there is an end to show; otherwise the run was too short to count. */
    end: () => {
      const counts = isWorthLogging(progress.now());
      if (counts) finish();
      return counts;
    },
    again: () => setMode('setup'),
  };
};

export type Breathing = ReturnType<typeof useBreathing>;
