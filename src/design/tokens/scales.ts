/** Eight tones of each hue, from pale to deep. Up to 500 dark text stands on them, from 700 white text. */
export const aqua = {
  aqua100: '#dcf6f6',
  aqua200: '#b1ebea',
  aqua300: '#86dedd',
  aqua400: '#54cfce',
  aqua500: '#09baba',
  aqua600: '#099393',
  aqua700: '#006a6a',
  aqua800: '#034a4a',
} as const;

export const blue = {
  blue100: '#e7f1fe',
  blue200: '#c9e0fe',
  blue300: '#abcffe',
  blue400: '#89bcfd',
  blue500: '#6ba6f0',
  blue600: '#4982c9',
  blue700: '#305d96',
  blue800: '#204069',
} as const;

export const fuchsia = {
  fuchsia100: '#fde9f8',
  fuchsia200: '#f7d0ed',
  fuchsia300: '#f0b8e2',
  fuchsia400: '#e49ed4',
  fuchsia500: '#d384c2',
  fuchsia600: '#ad619e',
  fuchsia700: '#7f4373',
  fuchsia800: '#592e50',
} as const;

export const green = {
  green100: '#e1f6ea',
  green200: '#beead1',
  green300: '#9bdeb9',
  green400: '#77cea1',
  green500: '#50bb88',
  green600: '#229666',
  green700: '#086e47',
  green800: '#074c31',
} as const;

export const kiwi = {
  kiwi100: '#e8f5e2',
  kiwi200: '#cee7c1',
  kiwi300: '#b4d9a1',
  kiwi400: '#9bc982',
  kiwi500: '#80b462',
  kiwi600: '#5e903f',
  kiwi700: '#416927',
  kiwi800: '#2c491a',
} as const;

export const lime = {
  lime100: '#eff3de',
  lime200: '#dce3b8',
  lime300: '#cad393',
  lime400: '#b7c16e',
  lime500: '#a1ac48',
  lime600: '#7e881e',
  lime700: '#5b6206',
  lime800: '#3f4406',
} as const;

export const orange = {
  orange100: '#ffece0',
  orange200: '#fdd5ba',
  orange300: '#f8be97',
  orange400: '#efa674',
  orange500: '#de8c51',
  orange600: '#b8692c',
  orange700: '#884a16',
  orange800: '#5f330f',
} as const;

export const pink = {
  pink100: '#ffeaef',
  pink200: '#ffcfdc',
  pink300: '#fbb5ca',
  pink400: '#f29bb6',
  pink500: '#e280a0',
  pink600: '#bb5d7d',
  pink700: '#8a405a',
  pink800: '#612c3e',
} as const;

export const purple = {
  purple100: '#f2edfe',
  purple200: '#e3d6fe',
  purple300: '#d4c0fc',
  purple400: '#c3a9f4',
  purple500: '#af90e5',
  purple600: '#8c6dbf',
  purple700: '#664d8e',
  purple800: '#463563',
} as const;

export const red = {
  red100: '#ffebe9',
  red200: '#ffd1cd',
  red300: '#feb8b1',
  red400: '#f79d96',
  red500: '#e7827b',
  red600: '#c05f59',
  red700: '#8e413d',
  red800: '#632d2a',
} as const;

export const salmon = {
  salmon100: '#feebe6',
  salmon200: '#fed3c7',
  salmon300: '#feb9a7',
  salmon400: '#f6a08a',
  salmon500: '#e6856c',
  salmon600: '#bf624b',
  salmon700: '#8d4331',
  salmon800: '#632e21',
} as const;

export const sky = {
  sky100: '#dff4ff',
  sky200: '#b7e6fe',
  sky300: '#91d7f9',
  sky400: '#68c6f1',
  sky500: '#39b1e2',
  sky600: '#038cb9',
  sky700: '#006587',
  sky800: '#00465f',
} as const;

export const yellow = {
  yellow100: '#f8f0db',
  yellow200: '#eeddb3',
  yellow300: '#e3ca8b',
  yellow400: '#d6b563',
  yellow500: '#c49e38',
  yellow600: '#9f7b00',
  yellow700: '#735800',
  yellow800: '#503d00',
} as const;
