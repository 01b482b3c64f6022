import { __iconData as activity } from 'lucide-react-native/icons/activity';
import { __iconData as apple } from 'lucide-react-native/icons/apple';
import { __iconData as arrowLeft } from 'lucide-react-native/icons/arrow-left';
import { __iconData as swap } from 'lucide-react-native/icons/arrow-left-right';
import { __iconData as arrowUp } from 'lucide-react-native/icons/arrow-up';
import { __iconData as battery } from 'lucide-react-native/icons/battery';
import { __iconData as batteryCharging } from 'lucide-react-native/icons/battery-charging';
import { __iconData as batteryMedium } from 'lucide-react-native/icons/battery-medium';
import { __iconData as bell } from 'lucide-react-native/icons/bell';
import { __iconData as bellOff } from 'lucide-react-native/icons/bell-off';
import { __iconData as bluetooth } from 'lucide-react-native/icons/bluetooth';
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as bug } from 'lucide-react-native/icons/bug';
import { __iconData as calendar } from 'lucide-react-native/icons/calendar';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as cameraOff } from 'lucide-react-native/icons/camera-off';
import { __iconData as lineChart } from 'lucide-react-native/icons/chart-line';
import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as checkCheck } from 'lucide-react-native/icons/check-check';
import { __iconData as chevronDown } from 'lucide-react-native/icons/chevron-down';
import { __iconData as chevronLeft } from 'lucide-react-native/icons/chevron-left';
import { __iconData as chevronRight } from 'lucide-react-native/icons/chevron-right';
import { __iconData as circleAlert } from 'lucide-react-native/icons/circle-exclamation-point';
import { __iconData as profile } from 'lucide-react-native/icons/circle-user-round';
import { __iconData as circleX } from 'lucide-react-native/icons/circle-x';
import { __iconData as clock } from 'lucide-react-native/icons/clock';
import { __iconData as cloud } from 'lucide-react-native/icons/cloud';
import { __iconData as cloudOff } from 'lucide-react-native/icons/cloud-off';
import { __iconData as coffee } from 'lucide-react-native/icons/coffee';
import { __iconData as compass } from 'lucide-react-native/icons/compass';
import { __iconData as download } from 'lucide-react-native/icons/download';
import { __iconData as droplet } from 'lucide-react-native/icons/droplet';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as fileText } from 'lucide-react-native/icons/file-text';
import { __iconData as flame } from 'lucide-react-native/icons/flame';
import { __iconData as flashlight } from 'lucide-react-native/icons/flashlight';
import { __iconData as flower } from 'lucide-react-native/icons/flower';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as gift } from 'lucide-react-native/icons/gift';
import { __iconData as globe } from 'lucide-react-native/icons/globe';
import { __iconData as heart } from 'lucide-react-native/icons/heart';
import { __iconData as heartPulse } from 'lucide-react-native/icons/heart-pulse';
import { __iconData as home } from 'lucide-react-native/icons/house';
import { __iconData as image } from 'lucide-react-native/icons/image';
import { __iconData as info } from 'lucide-react-native/icons/info';
import { __iconData as laptop } from 'lucide-react-native/icons/laptop';
import { __iconData as leaf } from 'lucide-react-native/icons/leaf';
import { __iconData as lifeBuoy } from 'lucide-react-native/icons/life-buoy';
import { __iconData as lock } from 'lucide-react-native/icons/lock';
import { __iconData as mail } from 'lucide-react-native/icons/mail';
import { __iconData as mapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as menu } from 'lucide-react-native/icons/menu';
import { __iconData as message } from 'lucide-react-native/icons/message-circle';
import { __iconData as mic } from 'lucide-react-native/icons/mic';
import { __iconData as minus } from 'lucide-react-native/icons/minus';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { __iconData as pause } from 'lucide-react-native/icons/pause';
import { __iconData as pencil } from 'lucide-react-native/icons/pencil';
import { __iconData as pill } from 'lucide-react-native/icons/pill';
import { __iconData as play } from 'lucide-react-native/icons/play';
import { __iconData as plus } from 'lucide-react-native/icons/plus';
import { __iconData as refreshCw } from 'lucide-react-native/icons/refresh-cw';
import { __iconData as rotateCw } from 'lucide-react-native/icons/rotate-cw';
import { __iconData as ruler } from 'lucide-react-native/icons/ruler';
import { __iconData as sandwich } from 'lucide-react-native/icons/sandwich';
import { __iconData as scale } from 'lucide-react-native/icons/scale';
import { __iconData as scanBarcode } from 'lucide-react-native/icons/scan-barcode';
import { __iconData as search } from 'lucide-react-native/icons/search';
import { __iconData as settings } from 'lucide-react-native/icons/settings';
import { __iconData as share } from 'lucide-react-native/icons/share-2';
import { __iconData as shieldCheck } from 'lucide-react-native/icons/shield-check';
import { __iconData as shieldOff } from 'lucide-react-native/icons/shield-off';
import { __iconData as skipForward } from 'lucide-react-native/icons/skip-forward';
import { __iconData as sliders } from 'lucide-react-native/icons/sliders-horizontal';
import { __iconData as smartphone } from 'lucide-react-native/icons/smartphone';
import { __iconData as soup } from 'lucide-react-native/icons/soup';
import { __iconData as sparkles } from 'lucide-react-native/icons/sparkles';
import { __iconData as star } from 'lucide-react-native/icons/star';
import { __iconData as sun } from 'lucide-react-native/icons/sun';
import { __iconData as sunrise } from 'lucide-react-native/icons/sunrise';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as trash } from 'lucide-react-native/icons/trash';
import { __iconData as trendingUp } from 'lucide-react-native/icons/trending-up';
import { __iconData as alertTriangle } from 'lucide-react-native/icons/triangle-exclamation-point';
import { __iconData as trophy } from 'lucide-react-native/icons/trophy';
import { __iconData as upload } from 'lucide-react-native/icons/upload';
import { __iconData as user } from 'lucide-react-native/icons/user';
import { __iconData as users } from 'lucide-react-native/icons/users';
import { __iconData as utensils } from 'lucide-react-native/icons/utensils';
import { __iconData as venus } from 'lucide-react-native/icons/venus';
import { __iconData as video } from 'lucide-react-native/icons/video';
import { __iconData as volume2 } from 'lucide-react-native/icons/volume-2';
import { __iconData as watch } from 'lucide-react-native/icons/watch';
import { __iconData as wifiOff } from 'lucide-react-native/icons/wifi-off';
import { __iconData as wind } from 'lucide-react-native/icons/wind';
import { __iconData as x } from 'lucide-react-native/icons/x';
import { __iconData as zap } from 'lucide-react-native/icons/zap';
import { createElement, type ElementType } from 'react';
import { Circle, Line, Path, Rect, Svg } from 'react-native-svg';
import { useTheme } from './theme/theme';

// Functions, so that a glyph's module is evaluated only when the glyph is first drawn.
export const ICONS = {
  activity: () => activity,
  'alert-triangle': () => alertTriangle,
  apple: () => apple,
  star: () => star,
  flashlight: () => flashlight,
  'arrow-left': () => arrowLeft,
  'arrow-up': () => arrowUp,
  bell: () => bell,
  'bell-off': () => bellOff,
  gift: () => gift,
  camera: () => camera,
  video: () => video,
  'map-pin': () => mapPin,
  'camera-off': () => cameraOff,
  'circle-alert': () => circleAlert,
  'cloud-off': () => cloudOff,
  'chevron-left': () => chevronLeft,
  pencil: () => pencil,
  'rotate-cw': () => rotateCw,
  'scan-barcode': () => scanBarcode,
  x: () => x,
  swap: () => swap,
  calendar: () => calendar,
  check: () => check,
  'chevron-right': () => chevronRight,
  clock: () => clock,
  coffee: () => coffee,
  sandwich: () => sandwich,
  soup: () => soup,
  minus: () => minus,
  droplet: () => droplet,
  dumbbell: () => dumbbell,
  flame: () => flame,
  footprints: () => footprints,
  globe: () => globe,
  heart: () => heart,
  'heart-pulse': () => heartPulse,
  home: () => home,
  'life-buoy': () => lifeBuoy,
  lock: () => lock,
  mail: () => mail,
  'line-chart': () => lineChart,
  menu: () => menu,
  message: () => message,
  moon: () => moon,
  sun: () => sun,
  sunrise: () => sunrise,
  plus: () => plus,
  profile: () => profile,
  'refresh-cw': () => refreshCw,
  search: () => search,
  settings: () => settings,
  'shield-check': () => shieldCheck,
  sparkles: () => sparkles,
  target: () => target,
  'trending-up': () => trendingUp,
  trophy: () => trophy,
  utensils: () => utensils,
  zap: () => zap,
  'battery-charging': () => batteryCharging,
  'battery-medium': () => batteryMedium,
  brain: () => brain,
  'check-check': () => checkCheck,
  flower: () => flower,
  pause: () => pause,
  pill: () => pill,
  play: () => play,
  'skip-forward': () => skipForward,
  smartphone: () => smartphone,
  watch: () => watch,
  wind: () => wind,
  user: () => user,
  venus: () => venus,
  'circle-x': () => circleX,
  info: () => info,
  users: () => users,
  'shield-off': () => shieldOff,
  leaf: () => leaf,
  mic: () => mic,
  scale: () => scale,
  download: () => download,
  'wifi-off': () => wifiOff,
  bluetooth: () => bluetooth,
  cloud: () => cloud,
  'chevron-down': () => chevronDown,
  'volume-2': () => volume2,
  sliders: () => sliders,
  compass: () => compass,
  battery: () => battery,
  share: () => share,
  upload: () => upload,
  image: () => image,
  'file-text': () => fileText,
  ruler: () => ruler,
  laptop: () => laptop,
  trash: () => trash,
  bug: () => bug,
};

export type IconName = keyof typeof ICONS;

const SHAPES: Record<string, ElementType> = { circle: Circle, line: Line, path: Path, rect: Rect };

type IconProps = {
  name: IconName;
  size?: number;
  color?: string;
  /** Of a glyph 24 points wide; it shrinks and grows with the size. */
  strokeWidth?: number;
  /** Fills the closed shapes, which are otherwise drawn in outline. */
  fill?: string;
};

/** Always a decoration: what it stands for is said by the text or label beside it. */
export function Icon({ name, size = 20, color, strokeWidth = 2, fill = 'none' }: IconProps) {
  const { colors } = useTheme();
  return (
    <Svg
      aria-hidden
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill={fill}
      stroke={color ?? colors.textPrimary}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
      // In a browser a picture gives way before the text beside it does.
      style={{ flexShrink: 0 }}
    >
      {ICONS[name]().node.map(([shape, attributes]) => createElement(SHAPES[shape]!, attributes))}
    </Svg>
  );
}
