import type { PermissionName, PermissionStatus, Permissions } from './permissions';

type TestControls = {
  answers: Record<PermissionName, PermissionStatus>;
  asked: PermissionName[];
};

export const permissions: Permissions & TestControls = {
  answers: {
    camera: 'granted',
    faceId: 'granted',
    notifications: 'granted',
    storage: 'granted',
  },
  asked: [],
  async ask(name) {
    permissions.asked.push(name);
    return permissions.answers[name];
  },
  allowsNotifications: async () => permissions.answers.notifications === 'granted',
};
