import type { IngredientId } from '../../ingredientList';
import type { CatalogueRecipe } from '../recipe';
import { CLOTHS, crustOf, drinkOf, grainOf, gravyOf } from './colors';
import { PIECES } from './pieces';

export const WIDTH = 640;
export const HEIGHT = 480;

type Place = { x: number; y: number; r: number };

/** The same recipe always looks the same. */
const chanceFor = (text: string) => {
  let state = [...text].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) | 0, 7);
  return () => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return state / 0x7fffffff;
  };
};

const shadow = ({ x, y, r }: Place) =>
  `<ellipse cx="${x + 6}" cy="${y + 12}" rx="${r}" ry="${r}" fill="#3b2414" opacity=".16"/>`;

const plate = (at: Place) =>
  `${shadow(at)}<circle cx="${at.x}" cy="${at.y}" r="${at.r}" fill="#fffdf8"/><circle cx="${at.x}" cy="${at.y}" r="${at.r * 0.8}" fill="#f6f0e4"/>`;

const bowl = (at: Place, content: string, rim = '#f8f4ec') =>
  `${shadow(at)}<circle cx="${at.x}" cy="${at.y}" r="${at.r}" fill="${rim}"/><circle cx="${at.x}" cy="${at.y}" r="${at.r * 0.9}" fill="#000" opacity=".12"/><circle cx="${at.x}" cy="${at.y}" r="${at.r * 0.87}" fill="${content}"/><path d="M${at.x - at.r * 0.62} ${at.y - at.r * 0.3}a${at.r * 0.7} ${at.r * 0.7} 0 0 1 ${at.r * 0.5} ${-at.r * 0.38}" fill="none" stroke="#fff" stroke-width="${at.r * 0.06}" stroke-linecap="round" opacity=".45"/>`;

export const drawRecipe = (id: string, recipe: CatalogueRecipe) => {
  const chance = chanceFor(id);
  const { from, serving } = recipe;

  /** Spread evenly: each takes the best of some places, farthest from its neighbours. */
  const scatter = (at: Place, share = 1, scale = at.r < 90 ? 0.72 : 1) => {
    const ids = (Object.keys(from) as IngredientId[]).filter((each) => PIECES[each]);
    const order = Object.keys(PIECES);
    const pieces = ids
      .toSorted((one, other) => order.indexOf(one) - order.indexOf(other))
      .flatMap((each) => {
        const { svg, count } = PIECES[each]!;
        return Array.from({ length: Math.max(1, Math.round(count * share)) }, () => svg);
      });
    const taken: { x: number; y: number }[] = [];
    return pieces
      .map((svg) => {
        const places = Array.from({ length: 12 }, () => {
          const [angle, distance] = [chance() * Math.PI * 2, Math.sqrt(chance()) * at.r];
          return { x: at.x + Math.cos(angle) * distance, y: at.y + Math.sin(angle) * distance };
        });
        const room = (place: { x: number; y: number }) =>
          Math.min(400, ...taken.map(({ x, y }) => Math.hypot(x - place.x, y - place.y)));
        const [best] = places.toSorted((one, other) => room(other) - room(one));
        taken.push(best!);
        const turn = Math.round(chance() * 360);
        const spot = `${Math.round(best!.x)} ${Math.round(best!.y)}`;
        return `<g transform="translate(${spot}) rotate(${turn}) scale(${scale})"><g transform="translate(2 4)" opacity=".18" style="filter:brightness(0)">${svg}</g>${svg}</g>`;
      })
      .join('');
  };

  const grains = (at: Place, color: string, count: number) =>
    Array.from({ length: count }, () => {
      const [angle, distance] = [chance() * Math.PI * 2, Math.sqrt(chance()) * at.r];
      const [x, y] = [at.x + Math.cos(angle) * distance, at.y + Math.sin(angle) * distance];
      const turn = Math.round(chance() * 180);
      return `<ellipse cx="${Math.round(x)}" cy="${Math.round(y)}" rx="9" ry="3.4" transform="rotate(${turn} ${Math.round(x)} ${Math.round(y)})" fill="${color}" stroke="#a9884e" stroke-opacity=".28"/>`;
    }).join('');

  const mound = ({ x, y, r }: Place) => `<circle cx="${x}" cy="${y}" r="${r + 3}" fill="#e3d3b0"/>`;

  /** A round of dough from a hot pan, with the marks that it leaves. */
  const round = (at: Place, color: string, marks = 12) =>
    `${shadow({ ...at, r: at.r - 4 })}<circle cx="${at.x}" cy="${at.y}" r="${at.r}" fill="${color}"/><circle cx="${at.x}" cy="${at.y}" r="${at.r * 0.93}" fill="#fff" opacity=".14"/>${Array.from(
      { length: marks },
      () => {
        const [angle, distance] = [chance() * Math.PI * 2, Math.sqrt(chance()) * at.r * 0.82];
        const r = 4 + chance() * 9;
        return `<ellipse cx="${Math.round(at.x + Math.cos(angle) * distance)}" cy="${Math.round(at.y + Math.sin(angle) * distance)}" rx="${r.toFixed(1)}" ry="${(r * 0.7).toFixed(1)}" fill="#7a4318" opacity=".42"/>`;
      },
    ).join('')}`;

  const whole: Place = { x: 320, y: 240, r: 208 };
  const left: Place = { x: 240, y: 232, r: 112 };
  const right: Place = { x: 402, y: 262, r: 92 };
  const inside = (at: Place) => ({ ...at, r: at.r * 0.66 });
  const curry = () => bowl(right, gravyOf(recipe), '#d8dde2') + scatter(inside(right), 0.45);
  const dip = (color: string) => bowl({ x: 446, y: 318, r: 60 }, color, '#d8dde2');
  const roti = from.ragi
    ? '#9b6b55'
    : from.bajra
      ? '#b59a76'
      : from.jowar
        ? '#e9d9b8'
        : from.cornMeal
          ? '#f0c552'
          : '#e2b878';

  const scenes: Record<typeof serving, () => string> = {
    'curry with rice': () => plate(whole) + mound(left) + grains(left, '#fffdf4', 420) + curry(),
    'curry with roti': () =>
      plate(whole) +
      round({ ...left, x: 262, y: 206 }, roti) +
      round({ ...left, x: 226, y: 250 }, roti) +
      curry(),
    curry: () => bowl({ ...whole, r: 196 }, gravyOf(recipe), '#e9eef0') + scatter({ ...whole, r: 142 }),
    sabzi: () =>
      bowl({ ...whole, r: 196 }, '#f0dfa6', '#d8dde2') +
      scatter({ ...whole, r: 146 }, 2) +
      scatter({ ...whole, r: 134 }, 1.2),
    rice: () =>
      bowl({ ...whole, r: 200 }, grainOf(recipe), '#7fa7a0') +
      grains({ ...whole, r: 160 }, grainOf(recipe), 620) +
      scatter({ ...whole, r: 142 }, 0.85),
    noodles: () =>
      bowl({ ...whole, r: 198 }, '#e0913c', '#f8f4ec') +
      Array.from({ length: 46 }, () => {
        const [x, y] = [190 + chance() * 170, 130 + chance() * 200];
        return `<path d="M${Math.round(x)} ${Math.round(y)}q40 ${Math.round(-50 + chance() * 100)} 84 ${Math.round(-20 + chance() * 40)}" fill="none" stroke="#f7dc9a" stroke-width="9" stroke-linecap="round"/>`;
      }).join('') +
      scatter({ ...whole, r: 130 }, 0.8),
    porridge: () =>
      bowl({ ...whole, r: 196 }, grainOf(recipe), '#8fa9c4') + scatter({ ...whole, r: 134 }, 0.6),
    pancakes: () =>
      plate(whole) +
      round({ x: 330, y: 206, r: 116 }, crustOf(recipe), 18) +
      round({ x: 262, y: 252, r: 118 }, crustOf(recipe), 18) +
      scatter({ x: 262, y: 252, r: 74 }, 0.3) +
      dip(from.coconut ? '#f7f2e2' : '#7fae55'),
    flatbread: () =>
      plate(whole) +
      round({ x: 322, y: 204, r: 114 }, from.jowar ? roti : '#dfae68', 20) +
      round({ x: 258, y: 250, r: 118 }, from.jowar ? roti : '#e2b26c', 22) +
      scatter({ x: 258, y: 250, r: 72 }, 0.16) +
      (from.curd ? dip('#fffaf0') : ''),
    'steamed cakes': () =>
      plate(whole) +
      [
        [228, 176],
        [338, 158],
        [196, 280],
        [304, 274],
      ]
        .map(([x, y]) => {
          const at = { x: x!, y: y!, r: 58 };
          const color = from.besan ? '#f3cf56' : '#fffdf6';
          return `${shadow(at)}<circle cx="${at.x}" cy="${at.y}" r="58" fill="${color}"/><circle cx="${at.x - 8}" cy="${at.y - 8}" r="40" fill="#fff" opacity=".4"/><circle cx="${at.x}" cy="${at.y}" r="57" fill="none" stroke="#c9ab6e" stroke-opacity=".35" stroke-width="2"/>`;
        })
        .join('') +
      bowl({ x: 426, y: 272, r: 84 }, from.besan ? '#7fae55' : gravyOf(recipe), '#d8dde2') +
      scatter({ x: 426, y: 272, r: 50 }, 0.3),
    patties: () => {
      const hasPieces = from.paneer || from.chickenBreast || from.rohu || from.egg;
      const patties = [
        [232, 170],
        [346, 160],
        [218, 284],
        [330, 276],
      ]
        .map(([x, y]) => round({ x: x!, y: y!, r: 50 }, crustOf(recipe), 7))
        .join('');
      return (
        plate(whole) +
        (hasPieces
          ? scatter({ ...whole, r: 132 }, 0.8, 1.45)
          : patties + scatter({ x: 440, y: 250, r: 46 }, 0.4))
      );
    },
    salad: () =>
      bowl({ ...whole, r: 198 }, '#f4efdc', '#c98f6a') +
      scatter({ ...whole, r: 150 }, 1.7) +
      scatter({ ...whole, r: 138 }, 0.8),
    toast: () =>
      plate(whole) +
      [
        [-14, 246, 232],
        [10, 396, 250],
      ]
        .map(([turn, x, y]) => {
          const bread = `<rect x="-74" y="-80" width="148" height="160" rx="30" fill="#a8683a"/><rect x="-65" y="-71" width="130" height="142" rx="24" fill="#edc98f"/>`;
          return `<g transform="translate(${x} ${y}) rotate(${turn})"><g transform="translate(5 11)" opacity=".16" style="filter:brightness(0)">${bread}</g>${bread}</g>`;
        })
        .join('') +
      scatter({ x: 246, y: 232, r: 50 }, 0.5) +
      scatter({ x: 396, y: 250, r: 50 }, 0.5),
    soup: () =>
      bowl({ ...whole, r: 194 }, gravyOf(recipe), '#6f8fa6') +
      '<path d="M236 236q40 -70 104 -36t62 50q-20 56 -92 42t-40 -62" fill="none" stroke="#fff6df" stroke-width="9" stroke-linecap="round" opacity=".6"/>' +
      scatter({ ...whole, r: 122 }, 0.45),
    drink: () => {
      const color = drinkOf(recipe);
      return `<ellipse cx="332" cy="424" rx="118" ry="20" fill="#3b2414" opacity=".18"/><path d="M222 70h196l-24 340q-2 16 -18 16h-112q-16 0 -18 -16z" fill="#fff" opacity=".55"/><path d="M232 128h176l-20 276q-1 12 -14 12h-108q-13 0 -14 -12z" fill="${color}"/><ellipse cx="320" cy="128" rx="88" ry="17" fill="#fffaf0"/><path d="M250 160l14 216" stroke="#fff" stroke-width="11" stroke-linecap="round" opacity=".5"/>${scatter({ x: 320, y: 128, r: 44 }, 0.3)}`;
    },
  };

  const cloth = CLOTHS[Math.floor(chance() * CLOTHS.length)]!;
  const stripes = Array.from(
    { length: 9 },
    (_, index) => `<path d="M${index * 100 - 120} 0l160 480" stroke="#fff" stroke-width="22" opacity=".13"/>`,
  ).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}"><rect width="100%" height="100%" fill="${cloth}"/>${stripes}${scenes[serving]()}</svg>`;
};
