export { fireEvent, flushEvents, getAnalyticsLogs, initAnalytics, setTrackingEnabled, updateAnalyticsContext } from './events';
export { useAnalytics } from './useAnalytics';
