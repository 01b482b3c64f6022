import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fittingArticles, searchArticles } from './articleSearch';

const find = (search: string) => searchArticles(search).map(({ slug }) => slug);

test('an article is found by any of its words and by their beginnings, those with them in the title first', () => {
  assert.equal(find('PASSWORD')[0], 'forgotten-password');
  assert.deepEqual(find('treadm'), ['record-a-run']);
  assert.deepEqual(find('replace exercise')[0], 'replace-an-exercise');
  // The words of a question that no article uses don't stand in the way.
  assert.equal(find('Why does my watch no longer sync the steps?')[0], 'steps-or-sleep-missing');
  assert.deepEqual([find('xylophone'), find('?')], [[], []]);
  // Neither do slips and the small words of Hindi.
  assert.equal(find('pasword')[0], 'forgotten-password');
  assert.equal(find('refund kab milega')[0], 'refunds-and-credits');
  assert.equal(find('ghutne mein dard')[0], 'replace-an-exercise');
  assert.equal(find('diet badalna hai')[0], 'change-food-preferences');
  // "Data" sounds like "date", but stands in the articles itself.
  assert.equal(find('data')[0], 'who-sees-my-data');
  // Nothing but small words is looked for as it stands.
  assert.ok(find('my').length > 0);
});

test('the snippet shows the place, or the beginning where only the title has the word', () => {
  assert.match(searchArticles('treadmill')[0]!.snippet, /treadmill/);
  for (const { snippet } of searchArticles('phone')) assert.ok(snippet.length < 160, snippet);
});

test('what annoyed members write leads to the article that helps them', () => {
  const answers: Record<string, string | undefined> = {
    'where is my money?? you charged me twice': 'payment-without-booking',
    'mera paisa wapas karo': 'refunds-and-credits',
    'cancel my subscription NOW': 'pay-for-a-session',
    'otp not coming': 'forgotten-password',
    'someone hacked my account': 'log-out-other-devices',
    'the app crashed and my workout is gone': 'workout-is-gone',
    'coach did not turn up for the call': 'join-a-session',
    'too many notifications, stop it': 'fewer-notifications',
    'delete all my data': 'delete-your-account',
    'change the time of my medicine reminder': 'change-a-reminder',
    'remind me to drink water': 'add-a-reminder',
    'period tracker lost after new phone': 'cycle-diary-new-phone',
    'how do I change my password': 'log-out-other-devices',
    'I want a new coach': 'change-coach',
    'it is not working!!!': undefined,
  };
  for (const [question, slug] of Object.entries(answers)) {
    assert.equal(fittingArticles(question)[0]?.slug, slug, question);
  }
});
