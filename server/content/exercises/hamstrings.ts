import { exercisesFor } from './exercise';

export const hamstrings = exercisesFor('Hamstrings', {
  deadlift: {
    name: 'Barbell Deadlift',
    equipment: 'Barbell',
    difficulty: 'advanced',
    movement: 'hinge',
    strains: ['Core/Back', 'Knees', 'Wrists', 'Hips', 'Head', 'Heart'],
    instructions: [
      'Stand with the bar over the middle of your feet. Push your hips back, bend your knees and grip the bar just outside your legs.',
      'Make your back flat and your arms long. Breathe in and tighten your belly.',
      'Push the floor away and stand up with the bar close to your legs. Do not lean back at the top.',
      'Lower it the same way. End the set as soon as your back begins to round.',
    ],
  },
  'romanian-deadlift': {
    name: 'Barbell Romanian Deadlift',
    equipment: 'Barbell',
    difficulty: 'intermediate',
    movement: 'hinge',
    strains: ['Core/Back', 'Wrists', 'Hips', 'Head', 'Heart'],
    instructions: [
      'Stand tall with the bar at your thighs and your knees soft. Your feet are hip-width apart.',
      'Push your hips back and slide the bar down your legs. Keep your back flat.',
      'Stop when you feel a stretch behind your thighs, usually just below the knees. Push your hips forward to stand up.',
    ],
  },
  'dumbbell-romanian-deadlift': {
    name: 'Dumbbell Romanian Deadlift',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'hinge',
    strains: ['Core/Back', 'Wrists', 'Hips'],
    instructions: [
      'Stand tall with a dumbbell in each hand in front of your thighs. Bend your knees a little.',
      'Push your hips back as if you closed a car door with them. The dumbbells stay close to your legs.',
      'Stop when you feel a stretch behind your thighs, then stand up tall. Your back stays flat the whole time.',
    ],
  },
  'leg-curl-machine': {
    name: 'Seated Leg Curl',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Knees'],
    instructions: [
      'Sit back and set the machine so that your knees line up with its pivot. Lower the thigh pad until it is snug.',
      'Pull your heels under the seat. Hold for a moment.',
      'Let the pad rise slowly until your legs are almost straight.',
    ],
  },
  'cable-pull-through': {
    name: 'Cable Pull-Through',
    equipment: 'Cable',
    difficulty: 'beginner',
    movement: 'hinge',
    strains: ['Core/Back', 'Wrists', 'Hips'],
    instructions: [
      'Set the pulley to the lowest position. Stand with your back to the machine, take the rope between your legs and walk two steps forward.',
      'Push your hips back and let the rope pull your hands between your knees. Keep your back flat.',
      'Push your hips forward and stand tall. Your arms only hold on.',
    ],
  },
  'band-leg-curl': {
    name: 'Band Leg Curl',
    equipment: 'Band',
    difficulty: 'beginner',
    movement: 'curl',
    isPerSide: true,
    strains: ['Knees', 'Ankles'],
    instructions: [
      'Tie the band into a loop around both ankles and hold on to a chair. Stand on the loop with one foot.',
      'Pull the other heel up towards your bottom. Your knees stay next to each other.',
      'Lower your foot slowly. Finish one side, then change over.',
    ],
  },
  'towel-leg-curl': {
    name: 'Towel Leg Curl',
    equipment: 'Bodyweight',
    difficulty: 'intermediate',
    movement: 'hinge',
    strains: ['Knees', 'Core/Back'],
    instructions: [
      'Lie on your back on a smooth floor with your heels on a towel. Lift your hips until your body is one straight line.',
      'Slide your heels away from you slowly while your hips stay up. Go only as far as you can control.',
      'Pull your heels back in. If that is too hard, lower your hips first and only slide out.',
    ],
  },
  'heel-dig-bridge': {
    name: 'Heel Dig Bridge',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'hinge',
    strains: [],
    instructions: [
      'Lie on your back with your knees bent and your feet a step further away than feels natural. Lift your toes so that only your heels touch the floor.',
      'Dig your heels in and lift your hips a little. You feel it behind your thighs.',
      'Lower your hips slowly. Keep the lift small and comfortable.',
    ],
  },
});
