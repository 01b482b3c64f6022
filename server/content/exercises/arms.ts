import { exercisesFor } from './exercise';

export const biceps = exercisesFor('Biceps', {
  'barbell-curl': {
    name: 'Barbell Curl',
    equipment: 'Barbell',
    difficulty: 'intermediate',
    movement: 'curl',
    strains: ['Wrists', 'Core/Back'],
    instructions: [
      'Stand tall and hold the bar with your palms forward, hands as wide as your shoulders. Keep your elbows at your sides.',
      'Curl the bar up to your chest without moving your elbows. Keep your wrists straight.',
      'Lower it slowly until your arms are long. If you swing your back, take less weight.',
    ],
  },
  'dumbbell-curl': {
    name: 'Dumbbell Curl',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Stand or sit tall with a dumbbell in each hand, palms forward. Keep your elbows close to your sides.',
      'Curl both dumbbells up to your shoulders. Only your forearms move.',
      'Lower them slowly until your arms are long. Breathe out on the way up.',
    ],
  },
  'curl-machine': {
    name: 'Machine Curl',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Set the seat so that your upper arms rest flat on the pad. Take the handles with your palms up.',
      'Curl the handles towards your shoulders. Your elbows stay on the pad.',
      'Lower them slowly and stop just before your arms are fully straight.',
    ],
  },
  'cable-curl': {
    name: 'Cable Curl',
    equipment: 'Cable',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Set the pulley to the lowest position and hold the bar with your palms up. Take a small step back.',
      'Curl the bar to your chest with your elbows at your sides. Stand still.',
      'Lower it slowly until your arms are long. Keep a little tension on the cable.',
    ],
  },
  'band-curl': {
    name: 'Band Curl',
    equipment: 'Band',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Stand on the middle of the band with both feet and hold an end in each hand, palms forward. Stand tall.',
      'Curl your hands up to your shoulders. Your elbows stay at your sides.',
      'Lower them slowly against the pull of the band. Stand wider to make it harder.',
    ],
  },
  'towel-curl': {
    name: 'Towel Curl',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'curl',
    isPerSide: true,
    strains: ['Wrists'],
    instructions: [
      'Sit on a chair, loop a long towel under one foot and hold both ends with the hand of the same side. Sit tall.',
      'Curl your hand towards your shoulder while your leg pushes down gently. Your own leg is the weight.',
      'Let your leg pull the hand down slowly. Finish one side, then change over.',
    ],
  },
});

export const triceps = exercisesFor('Triceps', {
  'close-grip-bench-press': {
    name: 'Close-Grip Bench Press',
    equipment: 'Barbell',
    difficulty: 'advanced',
    movement: 'press',
    needsGym: true,
    strains: ['Shoulders', 'Wrists', 'Head', 'Heart'],
    instructions: [
      'Lie on the bench and grip the bar as wide as your shoulders. Set the safety pins or ask somebody to stand by.',
      'Lower the bar to your lower chest with your elbows close to your sides. Keep your wrists straight.',
      'Press it up until your arms are straight. A grip that is too narrow hurts the wrists.',
    ],
  },
  'overhead-triceps-extension': {
    name: 'Dumbbell Overhead Extension',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'extension',
    strains: ['Shoulders', 'Wrists', 'Core/Back', 'Head'],
    instructions: [
      'Check that the plates are screwed tight. Sit tall and hold one dumbbell with both hands above your head, palms against the upper plate.',
      'Bend your elbows and lower the dumbbell behind your head. Keep your elbows pointing forward.',
      'Stretch your arms again until they are straight. Keep your ribs down.',
    ],
  },
  'dip-machine': {
    name: 'Machine Triceps Dip',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Sit with your back against the pad and take the handles beside your hips. Keep your shoulders low.',
      'Push the handles down until your arms are straight. Your elbows point backwards.',
      'Let them rise slowly until your elbows are bent at a right angle, no further.',
    ],
  },
  'triceps-pushdown': {
    name: 'Cable Triceps Pushdown',
    equipment: 'Cable',
    difficulty: 'beginner',
    movement: 'extension',
    strains: ['Wrists'],
    instructions: [
      'Set the pulley high and hold the rope or bar with your elbows at your sides. Lean forward a little.',
      'Push your hands down until your arms are straight. Only your forearms move.',
      'Let them rise slowly to the height of your chest. Keep your wrists straight.',
    ],
  },
  'band-triceps-extension': {
    name: 'Band Triceps Extension',
    equipment: 'Band',
    difficulty: 'beginner',
    movement: 'extension',
    isPerSide: true,
    strains: ['Wrists'],
    instructions: [
      'Hold the band against your chest with one hand. Take it lower down with the other hand, elbow bent at your side.',
      'Push the lower hand down until your arm is straight. Your elbow stays where it is.',
      'Come back slowly. Finish one side, then change over.',
    ],
  },
  'close-push-up': {
    name: 'Close Push-Up',
    equipment: 'Bodyweight',
    difficulty: 'intermediate',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Core/Back'],
    instructions: [
      'Start in a push-up position with your hands right under your shoulders. Put your knees down if you need to.',
      'Lower yourself with your elbows brushing your sides. Keep one straight line from head to hips.',
      'Push up until your arms are straight. Stop before your hips sag.',
    ],
  },
  'counter-triceps-press': {
    name: 'Counter Triceps Press',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Put your hands on a kitchen counter, or a table that cannot slide, as wide as your shoulders. Step back until your body is one straight line.',
      'Bend your elbows and let them brush your sides. Your chest comes towards the edge.',
      'Push back until your arms are straight. The further back your feet, the harder it is.',
    ],
  },
});
