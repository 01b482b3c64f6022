import type { HelpArticleText } from './article';

export const privacy: HelpArticleText[] = [
  {
    slug: 'who-sees-my-data',
    title: 'Who can see my data?',
    words: 'privacy private sold sell share sharing',
    updatedOn: '2026-12-30',
    body: `
No other member sees it, and no friend whom you invited. Only a coach or nutritionist you work with does.

They see nothing before your first session with them is booked. From then on it is your steps, food, sleep, workouts and body measurements, until you change your coach. They never see your progress photos or what you ask the AI coach.

To change what they see:
1. Open "More", tap your picture and then "Data & Privacy".
2. Switch off what you want to keep to yourself. It holds at once.

As long as "Health data processing" is off on that page, they see none of it.

Your cycle diary is kept on your phone only. Not even we can read it.
`,
  },
  {
    slug: 'form-clips',
    title: 'What happens to my clips for form reviews?',
    words: 'video videos form analysis technique record recording filmed retention stored',
    updatedOn: '2026-12-30',
    body: `
Only a clip that you submit leaves your phone. If your phone has noted in it where you were, we take that out.

Your coach watches it and writes to you what they see. There is no automatic analysis.

It stays in your account until you delete the account, also when you change your coach. There is no way to delete a single clip, so look at it before you submit it.

Your clips are in the copy of your data, too: open "More", tap your picture, then "Data & Privacy" and "Download all my data (PDF + CSV)".
`,
  },
  {
    slug: 'take-back-a-consent',
    title: 'Stop marketing emails, or take back a consent',
    words: 'unsubscribe spam withdraw permission newsletter health',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap your picture and then "Data & Privacy".
2. Tap "Health-data consent - Manage / withdraw". All your consents are there.
3. Switch off what you no longer agree to.

Without "Marketing emails" you still get emails about your account.

Without "Health data processing", plans and advice no longer use your health answers and measurements, and coaches see none of your data. You still see all you have logged, and can go on logging.

You can agree again whenever you like. Nothing is deleted by this.
`,
  },
  {
    slug: 'download-your-data',
    title: 'Download a copy of your data',
    words: 'export backup',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap your picture and then "Data & Privacy".
2. Tap "Download all my data (PDF + CSV)".
3. Tap "Request export", and a moment later "Download all".

You get a ZIP file with a summary, a table for each kind of entry, and your photos. Excel and other spreadsheet apps open the tables.

The copy can be downloaded for 7 days. After that, request a new one.

Your cycle diary isn't in it, since we don't have it. It has a backup of its own: open "More", then "Cycle tracking" and its settings.
`,
  },
  {
    slug: 'delete-your-account',
    title: 'Delete your account',
    words: 'close remove deactivate uninstall data',
    updatedOn: '2026-12-25',
    body: `
Download a copy of your data first if you may want it one day. Nobody can bring a deleted account back.

1. Open "More", tap your picture and then "Data & Privacy".
2. At the end of the page, tap "Delete".
3. Type your password, tap "Delete Account" and confirm.

Everything is deleted at once: your profile, workouts, meals, measurements, photos and messages, and the cycle diary on this phone.

Paid sessions that are still to come and session credits are lost with it, so use them before.

Do you only want fewer messages, or to share less? Then you can keep your account: see "Data & Privacy", and "Notifications" under "Settings".
`,
  },
];
