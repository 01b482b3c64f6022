/*
 * Holds the articles on protein, weight loss and drinking in the heat, which learnArticleList
 * files under 'nutrition' in this order. The bodies are text with light markup: two hashes begin a
 * heading, a dash begins a list entry, and blank lines part the paragraphs. These marks stand
 * alone between spaces, so the reading time counts them as words. Advice with a limit comes with
 * the people it doesn't hold for, such as those with a kidney disease, who appear both under
 * protein and under drinking. Whoever shortens a body has to keep those sentences with the figures
 * they restrict.
 */
import type { LearnArticleText } from './article';

/**
 * Figures in the texts depend on one another. The protein range of 78 to 104 g is 65 kg times 1.2
 * and 1.6, so a new factor or weight needs new results. The list of foods can be checked against
 * it: soya chunks 26, eggs 13, milk 8, dal 7, two roti 7 and curd 5 make 66 g, and a second katori
 * of dal with two more roti brings it to 80 g, just inside the range without meat. The emergency
 * number 112 is written out here and again in the article on the resting heart rate in
 * recovery.ts, so both places change together.
 */
export const nutrition: LearnArticleText[] = [
  {
    slug: 'protein-from-an-indian-kitchen',
    title: 'Protein from an Indian kitchen',
    summary: 'How much you need, what a katori of dal really has, and how to get there without meat.',
    audience: 'everyone',
    body: `
Protein builds and repairs muscles, and it keeps you full.

## How much

Healthy adults need at least 0.8 g a day for each kilogram of body weight. Whoever trains to build muscle, or loses weight and wants to keep their muscles, does well with 1.2 to 1.6 g. At 65 kg that is 78 to 104 g a day.

If you have a kidney or liver disease, ask your doctor before you eat more protein.

## Where it is

These are rough figures for what is on the plate:

- 50 g soya chunks, dry: 26 g
- 100 g chicken breast, cooked: 30 g
- 100 g paneer: 19 g
- 2 eggs: 13 g
- 1 glass of milk: 8 g
- 1 katori of dal, rajma or chole: 7 g
- 2 roti: 7 g
- 1 katori of curd: 5 g

## How to get there

- Have some at every meal, not all of it at dinner.
- Make the dal thicker and the katori larger.
- Eat grains and pulses on the same day, as in khichdi, idli or dal with roti: together they have all that your body can't make itself.
- Take roasted chana, sprouts or curd between meals.

You don't need powders if your meals have enough. If you buy one, look for the FSSAI licence number on the packet.
`,
  },
  {
    slug: 'lose-weight-and-keep-it-off',
    title: 'Lose weight at a pace that lasts',
    summary:
      'Why half a kilogram a week is plenty, what to change on your plate, and who should not diet alone.',
    audience: 'everyone',
    body: `
You lose weight when you take in less energy than you use, for weeks on end. The best way of eating is one that you can keep.

## A good pace

Half a kilogram a week is plenty, and a quarter is fine. Whoever goes much faster loses more muscle and finds it hard to keep up.

Your weight goes up and down by a kilogram or more from day to day, with salt, water and the time of the month. Weigh yourself in the morning and look at the weeks, not the days.

## What to change first

- Half of the plate vegetables, a quarter dal, paneer, eggs, fish or meat, a quarter rice or roti.
- Measure the oil with a spoon. One tablespoon has about 120 kcal.
- Drink water, buttermilk without sugar or plain tea in place of soft drinks and juice.
- Keep what you love, and have it less often or in a smaller bowl.

## Keep your muscles

Eat enough protein, and train with weights or your own body two or three times a week.

## Not on your own

Talk to a doctor first if you are pregnant or breastfeeding, are under 18, have a long-term illness, take medicine for diabetes or blood pressure, or have ever had an eating disorder. If your weight is healthy already, there is no need to lose any.
`,
  },
  {
    slug: 'drinking-in-the-heat',
    title: 'Training and drinking in the heat',
    summary: 'How much water you need in an Indian summer, when salt matters, and the signs of heatstroke.',
    audience: 'everyone',
    body: `
In the heat your body cools itself by sweating, and the water has to come back.

## How much

Thirst is a good guide for most healthy people. Pale yellow urine means that you drink enough; dark yellow means drink more. On a hot day that can be three litres and more.

- Drink a glass or two in the hour or two before training.
- Take some sips every fifteen to twenty minutes.
- Drink afterwards, over some hours, until you are no longer thirsty.

## When salt matters

For up to an hour, water is enough. If you sweat for longer, take some salt and sugar with it: ORS mixed as the packet says, or salted nimbu pani or buttermilk. Don't force down litres of plain water: too much in a short time can be dangerous.

If you have a heart or kidney disease, keep to the amount your doctor has named. With high blood pressure, ask before you take extra salt; with diabetes, before you take extra sugar.

## Choose your hour

Train early in the morning or indoors, wear light clothes, and go slower in the first one or two weeks of the hot season. Your body gets used to it.

## Know the signs

If you feel dizzy or sick, or get a headache or cramps, stop: go into the shade, lie down, cool your skin and drink. If that hasn't helped after half an hour, get medical help.

Somebody who is confused, faints or is very hot to the touch may have heatstroke. Call 112 and cool them with water and a fan at once, while you wait. Give nothing to drink to somebody who isn't fully awake.
`,
  },
];
