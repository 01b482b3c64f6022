import { useMutation, useQueryClient } from '@tanstack/react-query';
import { logMindfulness, todayMindfulnessLogsQuery } from '../../../../api/mindfulnessLogs';
import { streaksQuery } from '../../../../api/progress';

export type MindfulnessLogInput = { seconds: number; type: string; note: string };

/** What ends in its first minute leaves no trace. */
export const isWorthLogging = ({ elapsed }: { elapsed: number }) => elapsed >= 60;

const MAX_NOTE_LENGTH = 200;

/** Both players log through it. What it makes stale goes stale also when the player has closed meanwhile. */
export const useLogMindfulness = () => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ seconds, type, note }: MindfulnessLogInput) =>
      logMindfulness({
        durationMinutes: Math.max(1, Math.round(seconds / 60)),
        type,
        note: note.slice(0, MAX_NOTE_LENGTH),
      }),
    onSuccess: () => {
      void cache.invalidateQueries({ queryKey: todayMindfulnessLogsQuery().queryKey });
      void cache.invalidateQueries({ queryKey: streaksQuery().queryKey });
    },
  });
};

export type MindfulnessLogHandle = ReturnType<typeof useLogMindfulness>;
