export {
  initializeLogging,
  logDevOnly,
  logDevOnlyWarning,
  logException,
  logMessage,
  type ReportContext,
} from './logging';
