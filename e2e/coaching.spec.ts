import type { Page } from '@playwright/test';
import { api, expect, expectAccessible, goOffline, newAccount, register, signIn, test } from './journey';

const HOUR = 60;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true });

/** A member on a page of theirs, with the means to let time pass for them. */
const openAt = async (page: Page, address: string) => {
  const account = newAccount();
  const token = await register(account);
  await signIn(page, account, address);
  return {
    token,
    pass: (minutes: number) => api('/test-controls/clock', { token, body: { minutes } }),
  };
};

const ask = async (page: Page, professionalId: string, service?: string) => {
  await page.goto(`/more/request-coach?professionalId=${professionalId}`);
  if (service) await page.getByRole('radio', { name: new RegExp(`^${service}`) }).click();
  await button(page, 'Request guidance').click();
  await expect(heading(page, 'My Professionals')).toBeVisible();
};

test('a coach is found by language and price, asked, written to, and changed', async ({ page }) => {
  const { pass } = await openAt(page, '/more/coaching');
  await expect(heading(page, 'No professionals yet')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Find a fitness professional').click();
  await button(page, 'Lowest price').click();
  await button(page, 'Kannada').click();
  await expect(page.getByText('ONLINE PROFESSIONALS · 1')).toBeVisible();
  await expect(page.getByText('from ₹1,200 + GST', { exact: false })).toBeVisible();
  await expectAccessible(page);
  await button(page, "View Ravi Rao's profile").click();
  await expect(page.getByText('Demo professional: accepts within a minute.', { exact: false })).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Request guidance').click();
  await expect(button(page, 'Request guidance').last()).toBeDisabled();
  await page.getByRole('radio', { name: /^Strength session, 45/ }).click();
  await expect(page.getByText('₹1,200 + ₹216 GST = ₹1,416', { exact: false })).toBeVisible();
  await page.getByRole('radio', { name: 'Today' }).click();
  await page.getByRole('textbox').fill(' My knee hurts on stairs. ');
  await expectAccessible(page);
  await button(page, 'Request guidance').last().click();
  await expect(page.getByText('Request sent to Ravi')).toBeVisible();
  await button(page, /^Ravi Rao, Waiting for Ravi to accept/).click();
  await expect(page.getByText('My knee hurts on stairs.')).toBeVisible();
  await expect(page.getByText('you pay QuverA ₹1,200 + GST', { exact: false })).toBeVisible();
  await expectAccessible(page);

  await pass(1);
  await button(page, 'Refresh').last().click();
  await expect(heading(page, 'Ravi accepted your request')).toBeVisible();
  await expect(button(page, 'Pick a time · ₹1,200 + GST')).toBeVisible();
  await expectAccessible(page);

  await page.goto('/more/team');
  await expectAccessible(page);
  await button(page, 'Message, Ravi Rao').click();
  await expect(page.getByText('Start the conversation with Ravi.', { exact: false })).toBeVisible();
  await page.getByRole('textbox', { name: 'Message…' }).fill('Hello Ravi');
  await button(page, 'Send').click();
  await expect(page.getByText('Hello Ravi', { exact: true })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Message…' })).toBeEmpty();
  // It is said aloud, too.
  await expect(page.getByText("I can't see any of your data.", { exact: false }).first()).toBeVisible({
    timeout: 20_000,
  });
  await expectAccessible(page);

  await page.goBack();
  await button(page, 'Change, Ravi Rao').click();
  await page.getByRole('radio', { name: 'Schedule conflicts' }).click();
  await expectAccessible(page);
  await button(page, 'Find New Fitness Coach').click();
  await expect(heading(page, 'Professional Guidance')).toBeVisible();
  await page.goto('/more/coaching');
  await expect(page.getByText('Changing coach')).toBeVisible();
  await pass(24 * HOUR);
  await button(page, 'Refresh').click();
  await expect(page.getByText('This coaching has finished.')).toBeVisible();
});

test('a request that is declined, and one that nobody answers, end with a word and a way on', async ({
  page,
}) => {
  const { pass } = await openAt(page, '/more');
  await ask(page, 'arjun-nambiar');
  await pass(1);
  await ask(page, 'gurpreet-gill');
  await button(page, /^Arjun Nambiar, The coach couldn't take this on/).click();
  await expect(heading(page, "Arjun can't take this request")).toBeVisible();
  await expect(page.getByText('No charge · No payment taken')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Back to requests').click();

  await pass(49 * HOUR);
  await button(page, 'Refresh').click();
  await button(page, /^Gurpreet Gill, This request expired/).click();
  await expect(heading(page, "Gurpreet didn't reply in 48 hours")).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Ask Gurpreet again').click();
  await button(page, 'Request guidance').click();
  await button(page, /^Gurpreet Gill, Waiting for Gurpreet to accept/).click();
  await button(page, 'Cancel request').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel request' }).click();
  await expect(page.getByText('Request cancelled')).toBeVisible();
  await expect(button(page, /^Gurpreet Gill, Waiting/)).toHaveCount(0);
});

test('whoever would rather be matched gets the next coach after a refusal', async ({ page }) => {
  const { pass } = await openAt(page, '/more/request-guidance');
  await page.getByRole('textbox').fill('I would like to get stronger.');
  await expectAccessible(page);
  await button(page, 'Send request').click();
  await expect(page.getByText('Finding a professional')).toBeVisible();
  await expectAccessible(page);
  await page.goto('/more/coaching');
  await expect(page.getByText('Finding a professional')).toBeVisible();
  await expect(heading(page, 'No professionals yet')).toHaveCount(0);
  await expectAccessible(page);
  await button(page, 'View request').click();
  await expect(heading(page, 'Find a coach')).toBeVisible();
  await pass(2);
  await page.reload();
  await expect(page.getByText("1 professional couldn't take this on", { exact: false })).toBeVisible();
  await pass(2);
  await page.reload();
  await expect(page.getByText('Matched', { exact: true })).toBeVisible();
  await page.goto('/more/coaching');
  // Whoever has most places left.
  await expect(page.getByText(/^\w+\saccepted\s·\s(pay|book)\sby/)).toBeVisible();
});

test('a message is reported, its writer blocked, and nothing gets through until that ends', async ({
  page,
}) => {
  const { token } = await openAt(page, '/more');
  const coach = { fullName: 'Neha Kulkarni', status: 'active' };
  await api('/test-controls/coaching-state', { token, body: coach });
  const thread = '/coaching/conversations/neha-kulkarni';
  const write = (content = 'Hello') => api(thread, { token, body: { content } });
  for (let number = 1; number <= 70; number += 1) await write(`Question ${number}`);
  await api('/test-controls/clock', { token, body: { minutes: 1 } });
  await page.goto('/more/messages');
  await expectAccessible(page);
  await button(page, /^Neha Kulkarni, 1/).click();

  const dialog = (name: string) => page.getByRole('dialog', { name, exact: true });
  const reply = page.getByText('This is an automatic reply', { exact: false }).last();
  // A long thread opens at its end, and what lies above comes when it is looked for.
  await expect(reply).toBeInViewport();
  await expect(page.getByText('Question 1', { exact: true })).toHaveCount(0);
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -2000);
    await expect(page.getByText('Question 1', { exact: true })).toBeInViewport({ timeout: 500 });
  }).toPass();
  await reply.click({ delay: 600 });
  await dialog('Report this message?').getByRole('button', { name: 'Report' }).click();
  const sheet = dialog('Report this message');
  await expect(sheet.getByRole('button', { name: 'Send report' })).toBeDisabled();
  await sheet.getByRole('radio', { name: 'Unsafe health advice' }).click();
  await expectAccessible(page);
  await sheet.getByRole('button', { name: 'Send report' }).click();
  await dialog('Report sent').getByRole('button', { name: 'OK' }).click();

  await button(page, /^More options for Neha Kulkarni/).click();
  await dialog('Neha Kulkarni').getByRole('button', { name: 'Block' }).click();
  await dialog('Block Neha?').getByRole('button', { name: 'Block' }).click();
  await expect(page.getByText('You blocked Neha.', { exact: false })).toBeVisible();
  await expectAccessible(page);
  await expect(write()).rejects.toThrow('answered 403');
  // Where a session would be booked, too, before anything is filled in.
  await page.goto('/more/book?professionalId=neha-kulkarni');
  await expect(page.getByText('You blocked Neha. Unblock them to book', { exact: false })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Unblock').click();
  await expect(page.getByRole('heading', { name: 'Choose a service' })).toBeVisible();
  await page.goto('/more/messages');
  await button(page, /^Neha Kulkarni,/).click();
  await page.getByRole('textbox', { name: 'Message…' }).fill('Sorry, that was a mistake.');
  await button(page, 'Send').click();
  await expect(page.getByText('Sorry, that was a mistake.', { exact: true })).toBeInViewport();

  await goOffline(page);
  await page.getByRole('textbox', { name: 'Message…' }).fill('Are you there?');
  await button(page, 'Send').click();
  await dialog('Message not sent').getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('textbox', { name: 'Message…' })).toHaveValue('Are you there?');
});
