import type { HelpArticleText } from './article';

export const coaches: HelpArticleText[] = [
  {
    slug: 'ask-a-coach',
    title: 'Ask a coach or a nutritionist for help',
    updatedOn: '2026-12-25',
    body: `
1. Open "More" and tap "Coach".
2. Find a fitness or nutrition professional, open their profile and tap "Request Guidance".
3. Choose a service, and a day and a note if you like.

They have 48 hours to answer. Nothing is charged before they accept and you choose to pay. If they decline or don't answer, you can ask somebody else.

Not sure whom to ask? Tap "Ask us to match you".
`,
  },
  {
    slug: 'block-or-report',
    title: 'Block or report somebody',
    updatedOn: '2026-12-25',
    body: `
1. Open the conversation with them.
2. Tap the three dots beside their name.
3. Choose "Report" or "Block".

To report a single message, hold your finger on it.

Blocking ends the messages between you, not the coaching: they still see what you share with them.

If you are in danger, call 112.
`,
  },
];
