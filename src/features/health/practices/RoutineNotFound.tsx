import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useTranslate } from '../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { EmptyState } from '../../../ui/screen/EmptyState';

/** For a link to a practice that there isn't. */
export function RoutineNotFound({ of: page }: { of: 'guidedSession' | 'routineDetail' }) {
  const translate = useTranslate();
  const navigation = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  return (
    <RecoverShell
      title={translate(
        page === 'guidedSession'
          ? 'ui.recover.guidedSession.sessionTitle'
          : 'ui.recover.routineDetail.routineTitle',
      )}
      onBack={navigation.goBack}
    >
      <EmptyState
        title={translate(`ui.recover.${page}.notFoundTitle`)}
        actionLabel={translate(`ui.recover.${page}.backToLibrary`)}
        onAction={() => navigation.popTo('YogaLibrary')}
      />
    </RecoverShell>
  );
}
