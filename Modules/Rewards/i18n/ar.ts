/** The rewards module is only available in English, except for the message after a claim. */
export const alertMessages = {
  claimConfirmationText: 'The merchant will confirm your redemption and mark the order as claimed once you pay.',
  orderId: 'رقم الطلب:',
  whatsNext: 'ما الخطوة التالية؟',
  pleaseCommunicateBelowOrderId: 'يرجى تزويد الجهة التالية برقم الطلب أدناه:',
  thanksForClaimingFooter: 'شكرًا لاستخدامك مكافآت زيلورا، ستتم الموافقة على عرضك قريبًا.',
};
