import type { NavigationAction } from '@react-navigation/native';
import { openFirstScreen, openInTab, openTab } from './openInTab';
import type { TabName } from './tabRoutes';

/** The link that a push or a notice carries, if any. */
export const deepLinkFromPushData = (data: unknown): string | null => {
  const link = (data as { deepLink?: unknown } | null | undefined)?.deepLink;
  return typeof link === 'string' && link ? link : null;
};

const parse = (link: string) => {
  const [, path = '', query = ''] = /^(?:[a-z][a-z\d+.-]*:\/\/)?([^?#]*)(?:\?([^#]*))?/i.exec(link) ?? [];
  const [area, screen] = path
    .replace(/^\/+|\/+$/g, '')
    .toLowerCase()
    .split('/');
  return { area, screen, query: new URLSearchParams(query) };
};

type Destination = NavigationAction | { firstScreenOf: TabName; sparesTasks?: boolean };

/** Where a link leads. A known area whose screen or id is missing leads to that area's own page. */
const destination = (link: string): Destination | null => {
  const { area, screen, query } = parse(link);
  const value = (name: string) => query.get(name) || undefined;

  switch (area) {
    case 'today':
      return openTab('Today');

    case 'train':
    case 'workouts': {
      const workoutId = value('workoutId');
      // A notice comes once a clip is reviewed.
      if (screen === 'form-analysis') return openInTab('Train', 'FormAnalysis', { focus: 'submissions' });
      if (screen === 'plan-proposal') return { firstScreenOf: 'Train' };
      if (screen === 'workout' && workoutId) return openInTab('Train', 'WorkoutDetail', { workoutId });
      return { firstScreenOf: 'Train', sparesTasks: true };
    }

    case 'fuel':
    case 'nutrition':
      // It is about the day's food, and not about a recipe that was left open.
      return { firstScreenOf: 'Fuel', sparesTasks: true };

    case 'recover':
    case 'recovery':
      if (screen === 'devices') return openInTab('Recover', 'ConnectedDevices');
      if (screen === 'health-connect') return openInTab('More', 'HealthConnect');
      if (screen === 'yoga' || screen === 'mobility') return openInTab('Recover', 'YogaLibrary');
      if (screen === 'breathing') return openInTab('Recover', 'GuidedBreathing');
      return { firstScreenOf: 'Recover' };

    case 'ai-coach':
    case 'coach-ai':
      return openInTab('Recover', 'AiCoach');

    case 'medicine':
    case 'medication':
    case 'medications': {
      const medicationId = value('medicationId');
      const scheduledFor = value('scheduledFor');
      if (screen !== 'due') return openInTab('More', 'MedicationList');
      if (!medicationId || !scheduledFor) return openInTab('More', 'MedicineDue');
      return openInTab('More', 'MedicineOccurrence', { medicationId, scheduledFor });
    }

    case 'reminders':
      return openInTab('More', 'Reminders');

    case 'coaching': {
      const professionalId = value('professionalId');
      const rebookPaymentId = value('paymentId');
      if (screen === 'hub') return openInTab('More', 'ProfessionalRelationship');
      if (screen === 'rebook' && professionalId && rebookPaymentId) {
        return openInTab('More', 'BookingServiceSelection', { professionalId, rebookPaymentId });
      }
      return openInTab('More', 'Conversations');
    }

    case 'messages':
    case 'coach':
    case 'coach-messages':
      return openInTab('More', 'Conversations');

    case 'coach-request': {
      const relationshipId = value('relationshipId');
      return relationshipId
        ? openInTab('More', 'RequestStatus', { relationshipId })
        : openInTab('More', 'Conversations');
    }

    case 'coach-session': {
      const bookingId = value('bookingId');
      return bookingId
        ? openInTab('More', 'SessionSummary', { bookingId })
        : openInTab('More', 'CoachSessions');
    }

    case 'session-credits':
    case 'credits':
      return openInTab('More', 'SessionCredits');

    case 'payments':
    case 'purchases':
      return openInTab('More', 'Purchases');

    case 'settings':
      return openInTab('More', 'SettingsHub');

    case 'learn': {
      const slug = value('slug');
      return slug ? openInTab('More', 'LearnArticle', { slug }) : openInTab('More', 'Learn');
    }

    case 'support':
    case 'help': {
      const ticketId = value('ticketId');
      return ticketId ? openInTab('More', 'SupportTicketDetail', { ticketId }) : openInTab('More', 'Support');
    }

    default:
      return null;
  }
};

/** Follows a link into the tabs, from any screen of theirs; false when it names no area of the app. */
export const openNotificationDeepLink = (
  navigation: { dispatch(action: NavigationAction): void },
  link: string | null | undefined,
): boolean => {
  const target = link ? destination(link) : null;
  if (!target) return false;
  if ('firstScreenOf' in target) openFirstScreen(target.firstScreenOf, target);
  else navigation.dispatch(target);
  return true;
};
