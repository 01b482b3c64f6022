import { translate } from '../../../../i18n/translate';
import { appConfig } from '../../../../platform/appConfig';
import { files } from '../../../../platform/files';
import { buildIcs, type CalendarInvite } from './calendarInvite';

const FOLDER = 'calendar';

/** The next member on this phone has other sessions. */
export const forgetInvites = () => files.deleteFromCache(FOLDER);

/** Hands an invitation to the calendar that the member picks. False where the phone can't share files. */
export const addToCalendar = async (invite: CalendarInvite) => {
  if (!(await files.canShare())) return false;
  const [, domain = ''] = appConfig.supportEmail.split('@');
  const name = `quvera-session-${invite.uid.slice(0, 8)}.ics`;
  const address = await files.writeToCache(FOLDER, name, buildIcs(invite, domain));
  const title = translate('ui.lib.calendarInvite.dialogTitle');
  await files.share({ address, mimeType: 'text/calendar', title });
  return true;
};
