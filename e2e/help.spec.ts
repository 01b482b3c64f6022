import type { Page } from '@playwright/test';
import type { ReferralSummary } from '../src/api/help/referrals';
import type { SupportTicket, TicketInput } from '../src/api/help/supportTickets';
import { api, expect, expectAccessible, newAccount, register, signIn, test } from './journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });

const openSupport = async (page: Page) => {
  const account = newAccount();
  const token = await register(account);
  await signIn(page, account, '/more/support');
  const tickets = async () => (await api<{ items: SupportTicket[] }>('/support/tickets', { token })).items;
  const answer = (said: object) => api('/test-controls/support-answer', { token, body: said });
  const open = (ticket: TicketInput) => api('/support/tickets', { token, body: ticket });
  return { tickets, answer, open };
};

const write = async (page: Page, subject: string, message: string) => {
  await page.getByRole('textbox', { name: 'Subject' }).fill(subject);
  await page.getByRole('textbox', { name: 'Message' }).fill(message);
};

test('a question leads to an article, from there to a ticket, and the reply stands in its thread', async ({
  page,
}) => {
  const { tickets, answer } = await openSupport(page);
  await expect(page.getByText('No tickets yet.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('searchbox').fill('I forgot my passw');
  const hit = button(page, /password/i).first();
  await expect(hit).toBeVisible();
  await expectAccessible(page);
  await hit.click();
  await expect(page.getByText('Still stuck?')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Open a ticket').last().click();
  await write(page, 'No letter', 'The link for a new password never came.');
  await expectAccessible(page);
  await button(page, 'Submit').dblclick();
  await expect(page.getByText('Still stuck?')).toBeVisible();
  const [ticket, ...others] = await tickets();
  expect(others).toEqual([]);

  await page.goBack();
  await page.getByRole('searchbox').fill('');
  await button(page, /No letter/).click();
  // It comes by itself while the thread is open, and is said aloud.
  await expect(page.getByText(/^This is an automatic answer/).first()).toBeVisible({ timeout: 20_000 });
  await expectAccessible(page);
  const reply = page.getByRole('textbox', { name: 'Reply…' });
  await reply.fill('I have looked there, too.');
  await button(page, 'Send').click();
  await expect(page.getByText('I have looked there, too.')).toBeVisible();
  await expect(reply).toHaveValue('');
  await answer({ ticketId: ticket!.id, answer: 'It lay in our outbox. Sorry!', status: 'resolved' });
  await expect(page.getByText('It lay in our outbox. Sorry!').first()).toBeVisible({ timeout: 20_000 });
  await expect(page.getByText('Resolved').last()).toBeVisible();
});

test('a complaint whose first answer gets lost is there once, and is followed up to its outcome', async ({
  page,
}) => {
  const { tickets, answer, open } = await openSupport(page);
  await button(page, 'Make a complaint').click();
  await expect(page.getByText(/^A formal complaint\./)).toBeVisible();
  await expectAccessible(page);
  await write(page, 'Late refund', 'I have waited for three weeks.');
  await page.route(
    '**/api/support/tickets',
    async (route) => {
      await route.fetch();
      await route.abort('connectionreset');
    },
    { times: 1 },
  );
  await button(page, 'Submit').click();
  const received = page.getByRole('dialog', { name: 'Complaint received' });
  await expect(received).toBeVisible();
  const [complaint, ...others] = await tickets();
  expect(others).toEqual([]);
  const { reference } = complaint!.complaint!;
  await expect(received).toContainText(`Your reference is ${reference}. We'll resolve it by`);
  await expectAccessible(page);
  await received.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText(`Reference ${reference} · Resolve by`)).toBeVisible();
  // The form is gone: nobody sends it again on the way back.
  await button(page, '‹ Back').click();
  await expect(heading(page, 'Help & Support')).toBeVisible();

  await answer({
    ticketId: complaint!.id,
    answer: 'You are right. The money is on its way.',
    outcome: 'upheld',
  });
  await open({ category: 'bug', subject: 'My watch', message: 'My steps are missing.' });
  await page.reload();
  await button(page, /My watch/).click();
  const reply = page.getByRole('textbox', { name: 'Reply…' });
  await reply.fill('It is an old one.');
  await page.getByRole('tab', { name: 'Today' }).click();
  await button(page, /^Notifications/).click();
  await button(page, /Support answered: Late refund.*You are right/).click();
  await expect(page.getByText(`Reference ${reference} · Closed: upheld`)).toBeVisible();
  await expectAccessible(page);
  // What was typed for one ticket never stands in another's thread.
  await expect(reply).toHaveValue('');
  await button(page, '‹ Back').click();
  await expect(reply).toHaveValue('It is an old one.');
});

test('a friend signs up with the code, and the count rises', async ({ page, browser }) => {
  const account = newAccount();
  const token = await register(account);
  const { code } = await api<ReferralSummary>('/referrals/me', { token });
  await page.clock.install();
  await signIn(page, account, '/more/referral');
  await expect(page.getByText(code, { exact: true })).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('link', { name: 'View current referral terms' }).click();
  await expectAccessible(page);
  await page.getByRole('dialog').getByRole('button', { name: 'Close', exact: true }).click();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button(page, 'Copy code').click();
  await expect(button(page, 'Code copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(code);

  const friend = newAccount('Rohan Das');
  const phone = await browser.newPage();
  await phone.goto('/');
  await button(phone, 'Get Started').click();
  await phone.getByRole('textbox', { name: 'Full name' }).fill(friend.fullName);
  await phone.getByRole('textbox', { name: 'Email' }).fill(friend.email);
  await phone.getByLabel('Password, minimum 8 characters').fill(friend.password);
  await phone.getByRole('textbox', { name: 'Referral code, optional' }).fill(code.toLowerCase());
  await button(phone, 'Create Account').click();
  await expect(heading(phone, 'About You')).toBeVisible();
  await phone.close();

  await page.clock.fastForward(31_000);
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Refer & Invite').click();
  await expect(page.getByText('Signed up', { exact: true }).locator('..')).toHaveText('1Signed up');
});
