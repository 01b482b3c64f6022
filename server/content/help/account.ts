import type { HelpArticleText } from './article';

export const account: HelpArticleText[] = [
  {
    slug: 'forgotten-password',
    title: "I can't log in, or forgot my password",
    words: 'cannot sign signin reset email mail otp link',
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
    slug: 'two-factor-login',
    title: 'Two-factor login: a code besides your password',
    words: '2fa otp authenticator recovery verification',
    updatedOn: '2026-12-25',
    body: `
With it, nobody can log in with your password alone.

1. Open "More", tap your picture and then "Security".
2. Beside "Two-Factor Auth", tap "Set up". Type your password and tap "Set up" again.
3. Scan the square with an authenticator app. On the same phone, copy the code below it into that app instead.
4. Type the 6 digits that the app shows, and tap "Enable".
5. Tap "Copy Codes" and keep these recovery codes somewhere outside your phone. They are shown only once.

If the phone with the authenticator app is lost, type a recovery code in place of the 6 digits. Each works once. Without any code you can't log in, and a new password doesn't change that.

To turn it off, type your password in the same place and tap "Turn Off".
`,
  },
  {
    slug: 'lock-the-app',
    title: 'Lock the app with your fingerprint or face',
    words: 'biometric touch pin',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap your picture and then "Security".
2. Switch on "App lock".
3. Choose how long you may be away before the app locks.

If your phone doesn't know your finger, its PIN opens the app as well.

The switch can't be moved? Then your phone has no fingerprint or face yet: add one in its settings. A browser can't lock the app.
`,
  },
  {
    slug: 'log-out-other-devices',
    title: 'My phone is lost, or somebody else is logged in',
    words: 'hacked stolen sign out hack logout change password',
    updatedOn: '2026-12-25',
    body: `
1. Log in on another phone or in a browser.
2. Open "More", tap your picture and then "Security".
3. Under "Active Sessions" you see where you are logged in. Tap the one that shouldn't be there, or "Sign Out All Other Devices".

Might somebody know your password? Tap "Change password" on the same page. That signs you out everywhere, and you log in again with the new one.

Everything that was sent to us is still in your account. Your cycle diary and sets that were still waiting for a connection are only on the lost phone.
`,
  },
  {
    slug: 'change-your-details',
    title: 'Change your name, photo or date of birth',
    words: 'email mobile phone number profile edit age gender height dob birthday naam umar',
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
    slug: 'change-language',
    title: 'Change the language of the app',
    words: 'hindi tamil telugu kannada malayalam marathi bengali gujarati punjabi english translate bhasha',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap your picture and then "Settings".
2. Tap "Language", choose one of those on the page and tap "Save".

Is it in a language that you can't read? Tap the last of the five tabs, your picture at the top, the first line of the list, and then the line with the globe.

Help articles, short reads and recipes are in English only.
`,
  },
  {
    slug: 'change-units',
    title: 'Pounds, feet or miles, larger text and dark colours',
    words: 'units change kg lbs kilograms imperial metric theme mode font size settings',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap your picture and then "Settings".
2. Tap "Measurement Units" for kilograms or pounds, centimetres or feet, kilometres or miles.
3. Tap "Appearance" for light or dark colours.

"Larger text" follows the text size that you have chosen in your phone's settings.
`,
  },
  {
    slug: 'invite-a-friend',
    title: 'Invite a friend',
    words: 'refer referral code',
    updatedOn: '2026-12-25',
    body: `
1. Open "More" and tap "Refer & Invite".
2. Copy your code, or send it with one of the buttons.
3. Your friend types it into "Referral code (optional)" when they create their account.

The same page shows how many friends have signed up with your code. A code can't be added later, and it shares none of your data.
`,
  },
];
