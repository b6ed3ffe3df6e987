import { fireEvent } from '@kelvo/analytics';
import { now } from '@kelvo/platform/clock';

type Metadata = Readonly<Record<string, unknown>>;

interface EventFacts {
  planVersion?: string | number;
  notificationId?: string;
  metadata?: Metadata;
}

/** Sends analytics events about notifications. Failures are ignored, so callers needn't handle them. */
export class NotificationEvents {
  #deviceId?: string;

  setDeviceId(deviceId?: string): void {
    this.#deviceId = deviceId;
  }

  async emit(event: string, { planVersion, notificationId, metadata }: EventFacts = {}): Promise<void> {
    const params = {
      timestamp: now().toISOString(),
      ...(this.#deviceId && { device_id: this.#deviceId }),
      ...(planVersion && { plan_version: planVersion }),
      ...(notificationId && { notification_id: notificationId }),
      ...(metadata && { metadata }),
    };
    await fireEvent({ name: `notification:${event}`, params }).catch(() => undefined);
  }

  planFetched = (planVersion: EventFacts['planVersion'], metadata: Metadata) => this.emit('plan.fetched', { planVersion, metadata });
  planApplied = (planVersion: EventFacts['planVersion'], metadata: Metadata) => this.emit('plan.applied', { planVersion, metadata });
  permissionRequested = () => this.emit('permission.requested');
  permissionResult = (isGranted: boolean, status: string) =>
    this.emit(isGranted ? 'permission.granted' : 'permission.denied', { metadata: { status } });
}
