import { defineExercises } from './exercise';

export const hamstrings = defineExercises('Hamstrings', {
  deadlift: {
    name: 'Barbell Deadlift',
    equipment: 'Barbell',
    difficulty: 'advanced',
    movement: 'hinge',
    strains: ['Core/Back', 'Knees', 'Wrists', 'Hips', 'Head', 'Heart'],
    instructions: [
      'Stand with the bar over the middle of your feet. Push your hips back and grip it outside your legs.',
      'Make your back flat and tighten your belly. Stop as soon as your back rounds.',
      'Push the floor away, the bar close to your legs. Do not lean back at the top.',
      'Lower it the same way.',
    ],
  },
  'romanian-deadlift': {
    name: 'Barbell Romanian Deadlift',
    equipment: 'Barbell',
    difficulty: 'intermediate',
    movement: 'hinge',
    strains: ['Core/Back', 'Wrists', 'Hips', 'Head', 'Heart'],
    instructions: [
      'Stand tall with the bar at your thighs, knees soft. Your feet are hip-width apart.',
      'Push your hips back and slide the bar down your legs. Keep your back flat.',
      'Go down until you feel a stretch behind your thighs. Push your hips forward to stand up.',
    ],
  },
  'dumbbell-romanian-deadlift': {
    name: 'Dumbbell Romanian Deadlift',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'hinge',
    strains: ['Core/Back', 'Wrists', 'Hips'],
    instructions: [
      'Hold the dumbbells in front of your thighs. Bend your knees a little.',
      'Push your hips back as if you closed a car door with them. The dumbbells stay close to your legs.',
      'Lower them until your thighs stretch, then stand up. Your back stays flat the whole time.',
    ],
  },
  'leg-curl-machine': {
    name: 'Seated Leg Curl',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Knees'],
    instructions: [
      'Line your knees up with the pivot of the machine. Lower the thigh pad until it is snug.',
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
      'Set the pulley to the lowest position. Face away and take the rope between your legs.',
      'Step forward, then push your hips back. Keep your back flat.',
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
      'Tie the band into a loop around both ankles. Hold on to a chair, one foot on the loop.',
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
      'Lie on a smooth floor with your heels on a towel. Lift your hips until your body is one straight line.',
      'Slide your heels away slowly, hips up. Go only as far as you can control.',
      'Pull your heels back in. If it is too hard, slide out with your hips down.',
    ],
  },
  'heel-dig-bridge': {
    name: 'Heel Dig Bridge',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'hinge',
    strains: [],
    instructions: [
      'Lie on your back, your feet further away than usual. Lift your toes so that only your heels touch the floor.',
      'Dig your heels in and lift your hips a little. You feel it behind your thighs.',
      'Lower your hips slowly. Keep the lift small and comfortable.',
    ],
  },
});
