import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { revokeOtherSessions, revokeSession, sessionsQuery } from '../../../api/account/signedInSessions';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type TextKey, translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch } from '../../../ui/theme/theme';
import { SessionRow } from './SessionRow';

const SESSIONS = [sessionsQuery().queryKey];

const reportFailure = (title: TextKey) => (failure: unknown) =>
  showFailure(failure, translateNow(title), translateNow('ui.more.security.tryAgain'));

/** The devices that are signed in to the account. */
export function SessionsList() {
  const translate = useTranslate();
  const cache = useQueryClient();
  const latest = useQuery(sessionsQuery());
  // The phone in the member's hand comes first.
  const sessions =
    latest.data && [...latest.data].sort((one, other) => Number(other.current) - Number(one.current));
  const { mutate: signOut } = useMutation({
    mutationFn: (id: string) => saveAndRefresh(cache, SESSIONS, () => revokeSession(id)),
    onError: reportFailure('ui.more.security.revokeErrorTitle'),
  });
  if (shouldShowError(latest)) return <ErrorState onRetry={latest.refetch} />;
  if (!sessions) return <PageSpinner />;
  if (!sessions.length) return <EmptyState title={translate('ui.more.security.noSessions')} />;
  return (
    <GroupCard>
      {sessions.map((session) => (
        <SessionRow
          key={session.id}
          session={session}
          onPress={() =>
            confirmAction(
              translate('ui.more.security.revokeConfirmTitle'),
              translate('ui.more.security.revokeConfirmBody'),
              translate('ui.more.security.signOut'),
              () => signOut(session.id),
            )
          }
        />
      ))}
      {sessions.some(({ current }) => !current) && <SignOutOthers />}
    </GroupCard>
  );
}

function SignOutOthers() {
  const styles = useStyles();
  const translate = useTranslate();
  const cache = useQueryClient();
  const { mutate, isPending } = useMutation({
    mutationFn: () => saveAndRefresh(cache, SESSIONS, revokeOtherSessions),
    onError: reportFailure('ui.more.security.signOutOthersErrorTitle'),
  });
  const ask = () =>
    confirmAction(
      translate('ui.more.security.signOutOthersTitle'),
      translate('ui.more.security.signOutOthersBody'),
      translate('ui.more.security.signOut'),
      mutate,
    );
  return (
    <PressSurface
      aria-label={translate('ui.more.security.signOutOthersA11y')}
      aria-busy={isPending}
      disabled={isPending}
      onPress={ask}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.7}
      contentStyle={styles.content}
    >
      <Text style={styles.label}>
        {translate(isPending ? 'ui.more.security.signingOut' : 'ui.more.security.signOutOthersButton')}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { minHeight: touch.min, alignItems: 'center', justifyContent: 'center', padding: spacing.sm },
    label: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.dangerText, textAlign: 'center' },
  }),
);
