/*
 * Holds the two articles on sleep, one on habits and one on training after short nights, which
 * learnArticleList files under 'sleep'. They share their advice on timing, so a change to one can
 * contradict the other: both put something into the early afternoon, the last tea or coffee in the
 * first and a nap in the second.
 */
import type { LearnArticleText } from './article';

/**
 * The title of the first article promises seven habits, and its list has exactly seven entries, so
 * adding or removing one means changing the title. The hint about caffeine can be followed with
 * numbers: of a coffee at 14:00, half is left at about 19:00 and a quarter at about midnight.
 */
export const sleep: LearnArticleText[] = [
  {
    slug: 'sleep-better',
    title: 'Seven habits for better sleep',
    summary: 'Small changes to your evening and your morning that help most people. Begin with one of them.',
    audience: 'everyone',
    body: `
Most adults need seven to nine hours of sleep. These habits help. Nobody needs all of them: choose the one that is easiest for you and keep it for two weeks.

- Get up at the same time every day, also on Sundays.
- Get daylight in the morning, best outdoors.
- Have your last tea or coffee in the early afternoon. Half of the caffeine is still in you about five hours later.
- Eat your last large meal two to three hours before bed.
- Keep the bedroom dark, quiet and rather cool. A fan helps with heat and noise.
- Put the phone out of reach for the last half hour.
- If you can't sleep after some twenty minutes, get up, do something calm in dim light, and go back when you are sleepy.

## About alcohol

It makes you fall asleep sooner, and then wakes you in the second half of the night.

## When habits aren't enough

Talk to a doctor if you have slept badly on most nights for some weeks, or if you snore loudly, stop breathing in your sleep or fight to stay awake during the day. Both can be treated well.
`,
  },
  {
    slug: 'sleep-and-training',
    title: 'Why short nights make training harder',
    summary:
      'What a bad night does to your strength, your appetite and your mood, and how to train after one.',
    audience: 'everyone',
    body: `
One short night hardly changes how much you can lift. Several in a row do more: training feels harder, you react more slowly, and you are hungrier the next day, mostly for sweet and fatty food.

## After one bad night

Train as planned if you feel fit once you are warm. Leave out new, difficult movements, and take a little less weight if the first sets feel heavy.

## After several

- Make the workout shorter or easier, or go for a walk.
- Go to bed earlier instead of getting up earlier for the gym.
- Take a nap of about twenty minutes in the early afternoon, if you can.

## Training helps you sleep

People who move regularly tend to fall asleep sooner and sleep more deeply. Evening workouts are fine for most. If hard ones keep you awake, finish them an hour or two before bed.

Never drive when you are fighting sleep, to the gym or anywhere else.
`,
  },
];
