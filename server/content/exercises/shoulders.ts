import { defineExercises } from './exercise';

export const shoulders = defineExercises('Shoulders', {
  'overhead-press': {
    name: 'Barbell Overhead Press',
    equipment: 'Barbell',
    difficulty: 'intermediate',
    movement: 'press',
    needsGym: true,
    strains: ['Shoulders', 'Wrists', 'Core/Back', 'Head', 'Heart'],
    instructions: [
      'Rest the bar on your shoulders, forearms upright. Tighten your belly and your bottom.',
      'Press the bar straight up. Move your head back a little to let it pass.',
      'Lower it to your shoulders under control. If you lean back, take less weight.',
    ],
  },
  'dumbbell-shoulder-press': {
    name: 'Dumbbell Shoulder Press',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Core/Back', 'Head'],
    instructions: [
      'Sit or stand tall, a dumbbell beside each shoulder. Tighten your belly and keep your ribs down.',
      'Press up until your arms are beside your ears. Breathe out as you push.',
      'Lower them to your shoulders slowly. Stop when your back begins to arch.',
    ],
  },
  'dumbbell-lateral-raise': {
    name: 'Dumbbell Lateral Raise',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'raise',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Stand tall with a light dumbbell in each hand. Bend your elbows slightly.',
      'Raise your arms sideways up to shoulder height. Lead with your elbows.',
      'Lower them twice as slowly as you raised them. If you have to swing, take less weight.',
    ],
  },
  'shoulder-press-machine': {
    name: 'Machine Shoulder Press',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Head'],
    instructions: [
      'Set the handles level with your shoulders. Sit with your back against the pad.',
      'Press up until your arms are almost straight. Keep your neck relaxed.',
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
      'Set the pulley to the height of your forehead. Take the rope in both hands and step back.',
      'Pull it to your face and spread your hands apart. Your elbows stay high.',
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
      'Stand tall with the band in front of your chest. Your arms are straight, your hands shoulder-wide.',
      'Pull the band apart until it touches your chest. Squeeze your shoulder blades together.',
      'Come back slowly and do not shrug. Take a wider grip when it is too hard.',
    ],
  },
  'pike-push-up': {
    name: 'Pike Push-Up',
    equipment: 'Bodyweight',
    difficulty: 'intermediate',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Ankles', 'Head', 'Heart'],
    instructions: [
      'Start in a push-up position and walk your feet in. Lift your hips high, like a steep roof.',
      'Lower your head towards the floor. Go only as low as you can control.',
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
      'Stand with your back to a wall, feet a step away. Put the backs of your arms on the wall, elbows bent.',
      'Slide your arms up as far as they stay on the wall. Keep your ribs and your lower back still.',
      'Slide down again slowly. Stay in the range that is free of pain.',
    ],
  },
});
