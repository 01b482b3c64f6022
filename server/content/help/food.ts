import type { HelpArticleText } from './article';

export const food: HelpArticleText[] = [
  {
    slug: 'log-a-meal',
    title: 'Log a meal',
    words: 'food eat add calories barcode scan khana',
    updatedOn: '2026-12-25',
    body: `
Open "Food" and tap "Log food". Then choose the quickest way:

• Type what you ate, such as 2 roti and a katori of dal, and tap "Estimate “…” with AI". Check the portions before you save.
• Tap the barcode beside the search to scan a packet.
• Tap "Take Photo" to begin with a picture.
• Tap the plus beside a recent food to log it again.

All figures are estimates. They vary with the recipe and the oil.
`,
  },
  {
    slug: 'correct-a-meal',
    title: 'The calories of a meal are wrong',
    words: 'correct edit change delete remove mistake protein',
    updatedOn: '2026-12-25',
    body: `
1. Open "Food" and tap "History".
2. Tap the day and then the meal.
3. Correct its numbers and tap "Save", or tap "Delete".

Figures for a photo or a description are estimates: a restaurant may use twice the oil. For packets, the figures on the label are more exact.
`,
  },
  {
    slug: 'change-food-preferences',
    title: 'Change your diet or allergies',
    words: 'vegetarian vegan jain egg chicken meat recipes veg allergy',
    updatedOn: '2026-12-25',
    body: `
1. Open "More", tap your picture and then "Food preferences".
2. Choose your diet and what you can't eat, and save.

Recipes and new meal plans go by it. To renew this week's plan, open "Food", tap "Meal plan" and then "Re-Gen".

Always read the packet if you have an allergy: the app doesn't know how your food was made.
`,
  },
];
