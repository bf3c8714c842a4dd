export { ToolsPlayerNavigatorScreen } from './toolsPlayer/ToolsPlayerNavigatorScreen';
