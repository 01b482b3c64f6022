import { exercisesFor } from './exercise';

export const shoulders = exercisesFor('Shoulders', {
  'overhead-press': {
    name: 'Barbell Overhead Press',
    equipment: 'Barbell',
    difficulty: 'intermediate',
    movement: 'press',
    needsGym: true,
    strains: ['Shoulders', 'Wrists', 'Core/Back', 'Head', 'Heart'],
    instructions: [
      'Hold the bar on your front shoulders with your forearms upright. Tighten your belly and your bottom.',
      'Press the bar straight up. Move your head back a little to let it pass, then bring your head under it.',
      'Lower it to your shoulders under control. If you have to lean back, the weight is too heavy.',
    ],
  },
  'dumbbell-shoulder-press': {
    name: 'Dumbbell Shoulder Press',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Core/Back', 'Head'],
    instructions: [
      'Sit or stand tall with a dumbbell beside each shoulder, palms facing forward. Tighten your belly so that your back does not arch.',
      'Press the dumbbells up until your arms are straight beside your ears. Breathe out as you push.',
      'Lower them to your shoulders slowly. Stop the set when you can no longer keep your ribs down.',
    ],
  },
  'dumbbell-lateral-raise': {
    name: 'Dumbbell Lateral Raise',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'raise',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Stand tall with a light dumbbell in each hand at your sides. Bend your elbows slightly.',
      'Raise your arms out to the sides until your hands are level with your shoulders. Lead with your elbows.',
      'Lower them twice as slowly as you raised them. Swinging means that the weight is too heavy.',
    ],
  },
  'shoulder-press-machine': {
    name: 'Machine Shoulder Press',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Head'],
    instructions: [
      'Set the seat so that the handles start at the height of your shoulders. Sit with your back against the pad.',
      'Press the handles up until your arms are almost straight. Keep your neck relaxed.',
      'Lower them slowly to shoulder height. Your back stays on the pad the whole time.',
    ],
  },
  'face-pull': {
    name: 'Cable Face Pull',
    equipment: 'Cable',
    difficulty: 'beginner',
    movement: 'raise',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Set the pulley to the height of your forehead and hold the rope with both hands. Step back until your arms are long.',
      'Pull the rope towards your face and spread your hands apart. Your elbows stay high.',
      'Hold for a moment and return slowly. Choose a weight that lets you stand still.',
    ],
  },
  'band-pull-apart': {
    name: 'Band Pull-Apart',
    equipment: 'Band',
    difficulty: 'beginner',
    movement: 'raise',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Hold the band in front of your chest with straight arms, hands as wide as your shoulders. Stand tall.',
      'Pull the band apart until it touches your chest. Squeeze your shoulder blades together.',
      'Come back slowly. Do not shrug, and take a wider grip when it is too hard.',
    ],
  },
  'pike-push-up': {
    name: 'Pike Push-Up',
    equipment: 'Bodyweight',
    difficulty: 'intermediate',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Ankles', 'Head', 'Heart'],
    instructions: [
      'Start in a push-up position and walk your feet in until your hips point to the ceiling. Your body makes a steep roof.',
      'Bend your elbows and lower the top of your head towards the floor, just in front of your hands. Go only as low as you can control.',
      'Push back up until your arms are straight. Rest with your head up if you feel dizzy.',
    ],
  },
  'wall-slide': {
    name: 'Wall Slide',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'raise',
    strains: ['Shoulders'],
    instructions: [
      'Stand with your back against a wall and your feet a step away from it. Put the backs of your arms on the wall, elbows bent.',
      'Slide your arms up as far as they stay on the wall. Keep your ribs and your lower back still.',
      'Slide down again slowly. Stay in the range that is free of pain.',
    ],
  },
});
