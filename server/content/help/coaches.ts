import { REQUEST_PAY_HOURS } from '../../../src/lib/coaching/requestPayHours';
import { REQUEST_REPLY_HOURS } from '../../../src/lib/coaching/requestReplyHours';
import { SESSION_CREDIT_VALIDITY_DAYS } from '../../../src/lib/coaching/sessionCreditDays';
import { SESSION_MOVE_HOURS } from '../../../src/lib/coaching/sessionMoveHours';
import type { HelpArticleText } from './article';

export const coaches: HelpArticleText[] = [
  {
    slug: 'ask-a-coach',
    title: 'Ask a coach or a nutritionist for help',
    words: 'trainer dietitian reply replied answer request accept dietician',
    updatedOn: '2026-12-25',
    body: `
1. Open "More" and tap "My Professionals".
2. Find a fitness or nutrition professional, open their profile and tap "Request guidance".
3. Choose a service, and a day and a note if you like.

They have ${REQUEST_REPLY_HOURS} hours to answer. Nothing is charged before they accept and you choose to pay. If they decline or don't answer, you can ask somebody else.

Not sure whom to ask? Tap "Ask us to match you".
`,
  },
  {
    slug: 'pay-for-a-session',
    title: 'Book and pay for a session',
    words: 'payment price cost fee subscription premium coupon upi card gst invoice bill receipt',
    updatedOn: '2026-12-25',
    body: `
You pay for each session when you book it. There is no subscription, and nothing is charged by itself.

1. Open "More" and tap "My Professionals". Once your request is accepted, tap "View request" and then "Pick a time". If you work together already, tap "Book".
2. Choose the service, the day and the time. The price with GST stands above the button.
3. Type your coupon, if you have one, and tap "Confirm booking".

You have ${REQUEST_PAY_HOURS} hours to pay once your request is accepted. After that it ends, and nothing is charged.

All payments are listed under "Purchases": open "More" and tap your picture.
`,
  },
  {
    slug: 'payment-without-booking',
    title: 'I paid, but my session is not booked',
    words: 'money deducted charged twice debited payment paise paisa kat',
    updatedOn: '2026-12-25',
    body: `
Your money isn't lost. Don't pay again: first look what has become of it.

1. Open "More", tap your picture and then "Purchases". If the payment isn't there, it didn't reach us. Banks mostly return such an amount by themselves within some days.
2. Open "More", tap "My Professionals" and then "View request". If the time was taken meanwhile, pick another one there. You aren't charged again.

If your session is still being set up after a day, the whole amount goes back to you by itself. The same happens if you paid twice.
`,
  },
  {
    slug: 'join-a-session',
    title: 'Join a session, and what to do if your coach is missing',
    words: 'video call link meeting late turn come came start',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap "My Professionals" and then "Sessions".
2. Tap the session, and then "Join session".

The button comes 10 minutes before the start. For a session by phone or in person, the same page says where and how.

Your coach isn't there? Tap the button with "Message" on that page and ask. If nobody comes, open a ticket of the category "Billing" and say which session it was.
`,
  },
  {
    slug: 'cancel-or-move-a-session',
    title: 'Cancel or move a session',
    words: 'reschedule appointment booking change time',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap "My Professionals" and then "Sessions".
2. Tap the session.
3. Tap "Reschedule" to choose another time, or "Cancel session".

You can move a session until ${SESSION_MOVE_HOURS} hours before it starts, and cancel it until it starts.

If you cancel, you get a session credit worth what you paid, and no money back. It pays for another session with any coach within ${SESSION_CREDIT_VALIDITY_DAYS} days.

A request that you haven't paid for costs nothing: open it under "My Professionals" with "View request" and tap "Cancel request".
`,
  },
  {
    slug: 'refunds-and-credits',
    title: 'Where is my refund, or my session credit?',
    words: 'money back paisa paise wapas return unhappy',
    updatedOn: '2026-12-29',
    body: `
Money goes back to you when your coach cancels, when we couldn't book your session, or when you paid twice. When you cancel yourself, you get a session credit instead.

To see where your refund is:
1. Open "More", tap your picture and then "Purchases".
2. Look under "Every charge and refund".

We send refunds within a day. After that, banks usually take 5 to 7 working days to show them.

Your credits are on the same page under "Session credits". To use one, book a session and tick "Use a session credit" before you confirm. It pays for the same service again, and for any other one whose full price it covers. What is left over isn't paid out.

Not happy with a session? Open a ticket of the category "Billing" and tell us what happened.
`,
  },
  {
    slug: 'change-coach',
    title: 'Change your coach',
    words: 'trainer nutritionist useless bad switch another leave',
    updatedOn: '2026-12-25',
    body: `
1. Open "More" and tap "My Professionals".
2. At the end of the page, tap "Change … professional" with the name of your coach.
3. Say why, and find a new one.

From that moment your old coach sees none of your data and no longer manages your plan. What you have paid for a session that isn't booked yet goes back to you. Cancel sessions with them that are still to come: you get a credit that any coach takes.
`,
  },
  {
    slug: 'block-or-report',
    title: 'Block or report somebody',
    words: 'harass harassing rude abuse abusive unsafe',
    updatedOn: '2026-12-25',
    body: `
1. Open the conversation with them.
2. Tap the three dots beside their name.
3. Choose "Report" or "Block".

To report a single message, hold your finger on it.

Blocking ends the messages between you, and a request that you haven't paid for. It doesn't end the coaching: they still see what you share with them.

If you are in danger, call 112.
`,
  },
];
