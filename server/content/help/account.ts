import type { HelpArticleText } from './article';

export const account: HelpArticleText[] = [
  {
    slug: 'forgotten-password',
    title: "I can't log in, or forgot my password",
    updatedOn: '2026-12-25',
    body: `
1. On the login page, tap "Forgot password?".
2. Type your email address and tap "Send Reset Link".
3. Open the link in the mail and choose a new password.

The link works once and for 30 minutes. If no mail comes, look into the spam folder and check that you typed the address you signed up with.

A new password signs you out on all your devices.
`,
  },
  {
    slug: 'change-your-details',
    title: 'Change your name, photo or date of birth',
    updatedOn: '2026-12-25',
    body: `
1. Open "More" and tap your picture at the top.
2. Tap "View Profile".
3. Change what is wrong and tap "Save Changes".

Tap the camera beside your picture to take or choose a photo, or to remove it.

Your goals, health answers and food preferences have pages of their own in the list below your picture.
`,
  },
  {
    slug: 'invite-a-friend',
    title: 'Invite a friend',
    updatedOn: '2026-12-25',
    body: `
1. Open "More" and tap "Refer & Invite".
2. Copy your code, or send it with one of the buttons.
3. Your friend types it into "Referral code (optional)" when they create their account.

The same page shows how many friends have signed up with your code. A code can't be added later, and it shares none of your data.
`,
  },
];
