export const applicationId = () => '';
