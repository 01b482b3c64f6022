import type { HelpArticleText } from './article';

export const health: HelpArticleText[] = [
  {
    slug: 'connect-a-watch',
    title: 'Connect a watch, a band or a scale',
    words: 'fitbit sync syncing health connect smartwatch bluetooth pair',
    updatedOn: '2026-12-25',
    body: `
Quvera reads what your device records from Health Connect, a service of your Android phone.

1. Open the app that came with your device and turn on sharing with Health Connect.
2. In Quvera, open "More", tap your picture and then "Connected devices".
3. Switch on "Health Connect" and allow what Quvera may read.

Quvera looks for new data when you open it, at most every 15 minutes, and whenever you tap "Sync now".
`,
  },
  {
    slug: 'steps-or-sleep-missing',
    title: 'My steps or my sleep are missing',
    words: 'wrong count counting sync syncing syncing',
    updatedOn: '2026-12-26',
    body: `
What your watch or band counts goes to its own app, from there to Health Connect, and then to Quvera. Look where it stops:

1. Open the app that came with your watch and let it sync. Are the steps there?
2. Check in that app that it shares steps and sleep with Health Connect.
3. In Quvera, open "Recovery" and tap the arrows at the top to sync.

If only one kind is missing, Quvera may not be allowed to read it. Open "More", tap your picture, then "Connected devices" and "Manage in Health Connect".

You can always type a night in yourself: open "Recovery" and tap "Log today's recovery", near the end of the page.
`,
  },
  {
    slug: 'cycle-diary-new-phone',
    title: 'Take your cycle diary to a new phone',
    words: 'period periods backup transfer lost',
    updatedOn: '2026-12-25',
    body: `
The cycle diary is kept on your phone only. We have no copy, and can't bring it back if the phone is lost.

On the old phone:
1. Open "More", then "Cycle tracking" and its settings.
2. Tap "Save a backup file", choose a password and keep the file somewhere safe.

On the new phone, open "Cycle tracking", tap "Restore from a backup file", choose the file and type the password.

Nobody can open the file without the password, not even we.
`,
  },
];
