/** What members can choose in their profiles; they may add words of their own. */
export const profileOptions: { [field: string]: string[] } = {
  skills: ['Accounting', 'Copywriting', 'Design', 'JavaScript', 'Negotiation', 'Project Management', 'SQL'],
  hobbies: ['Cooking', 'Cycling', 'Gardening', 'Hiking', 'Photography', 'Reading', 'Travel'],
  certifications: ['CPA', 'ITIL', 'PMP', 'Scrum Master', 'Six Sigma'],
};
