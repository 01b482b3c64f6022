import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { routineQuery } from '../../../api/training/routines';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { RoutineEditor } from './RoutineEditor';
import { draftOf, EMPTY_DRAFT, type RoutineDraft } from './routineDraft';

type Props = NativeStackScreenProps<TrainRoutes, 'RoutineEditor'>;

/** Makes a routine, or changes one. */
export function RoutineEditorScreen(page: Props) {
  const routineId = page.route.params?.routineId;
  return routineId ? (
    <StoredRoutine routineId={routineId} {...page} />
  ) : (
    <RoutineEditor draft={EMPTY_DRAFT} {...page} />
  );
}

function StoredRoutine({ routineId, ...page }: Props & { routineId: string }) {
  const translate = useTranslate();
  // A copy on the phone may be older than the routine, and saving it would undo what was changed since.
  const query = { ...routineQuery(routineId), refetchOnMount: 'always' as const };
  const { data, isSuccess, error, isFetchedAfterMount, refetch } = useQuery(query);
  // Filled once: no later answer takes away what the member has typed.
  const [draft, setDraft] = useState<RoutineDraft>();
  if (!draft && data && isSuccess && isFetchedAfterMount) setDraft(draftOf(data));

  if (draft) return <RoutineEditor routineId={routineId} draft={draft} {...page} />;
  const title = translate('ui.train.routineEditor.editTitle');
  return error ? (
    <ScreenContainer title={title} onBack={() => page.navigation.goBack()}>
      <ErrorState error={error} onRetry={refetch} />
    </ScreenContainer>
  ) : (
    <ScreenContainer title={title}>
      <Skeleton height={56} />
      <Skeleton height={120} />
    </ScreenContainer>
  );
}
