interface Branch {
  branch?: { name?: string; locationName?: string };
}

/** Such as "Corner Kitchen - The Pearl". */
export const formatBranchName = ({ branch = {} }: Branch) =>
  [branch.name, branch.locationName].filter(Boolean).join(' - ');
