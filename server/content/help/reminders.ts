import type { HelpArticleText } from './article';

export const reminders: HelpArticleText[] = [
  {
    slug: 'add-a-reminder',
    title: 'Add a reminder',
    words: 'medicine alarm pill water dawai dawa',
    updatedOn: '2026-12-29',
    body: `
1. Open "More" and tap "Add Reminder".
2. Choose what it is for, the time and the days, and save.

For medicines, choose "Medicine". You can give several times a day and what your prescription says. Follow your prescription: the app only reminds you.
`,
  },
  {
    slug: 'change-a-reminder',
    title: 'Change or delete a reminder',
    words: 'edit time medicine pill water alarm remove',
    updatedOn: '2026-12-26',
    body: `
1. Open "More", tap "Add Reminder" and go back to the list.
2. Tap the medicine or the reminder.
3. Change its time, or whatever else you like, and save. Or tap "Delete reminder".
`,
  },
  {
    slug: 'reminder-does-not-ring',
    title: "My reminders don't ring",
    words: 'alarm notification late sound baj',
    updatedOn: '2026-12-30',
    body: `
Check these, one after the other:

1. Is the reminder switched on? Open "More", tap "Add Reminder" and go back to the list.
2. Are all reminders of its kind switched on? Open "More", tap your picture, then "Settings" and "Notifications". "Push Notifications" must be on, too. Only medicines ring without them.
3. May Quvera send notifications? Look in your phone's settings under Apps, Quvera, Notifications.
4. Is your phone on silent, or does it save battery? Some phones stop apps that you haven't opened for days. Take Quvera out of battery saving.
5. Open Quvera once after your phone has restarted, also for an update at night. Until you unlock the phone nothing rings, and on many phones not until you open the app. If your phone's settings have a switch named Autostart for each app, allow it for Quvera.

In a browser, reminders come only while the page is open.
`,
  },
  {
    slug: 'fewer-notifications',
    title: 'Too many notifications',
    words: 'stop turn off mute silence annoying push disturb notifications',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap your picture, then "Settings" and "Notifications".
2. Switch off what you don't want, or "Push Notifications" for all of it.

Medicines go on reminding you. To change these, tap "Manage" on the same page and then the medicine.

For emails, open "More", tap your picture, then "Data & Privacy" and "Health-data consent - Manage / withdraw". Switch off "Marketing emails" there.
`,
  },
];
